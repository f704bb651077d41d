Pod::Spec.new do |s|
  s.name = 'BackgroundTime'
  s.version = '1.0.0'
  s.summary = 'Time to end an upload after the app was left'
  s.license = 'UNLICENSED'
  s.author = 'Plendi'
  s.homepage = 'https://plendi.example'
  s.platforms = { :ios => '16.4' }
  s.swift_version = '5.9'
  s.source = { git: '' }
  s.static_framework = true

  s.dependency 'ExpoModulesCore'

  s.source_files = '*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
