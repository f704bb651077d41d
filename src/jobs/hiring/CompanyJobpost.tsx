import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';
import { useStore } from 'zustand';
import { useUnfinished } from '#/core/navigation/leaveQuestions';
import type { ScreenProps } from '#/core/navigation/route';
import { CHECK_CONNECTION, serverMessage } from '#/core/net/errors';
import { currentUserId } from '#/core/session/storedUser';
import { toast } from '#/core/tell';
import { useAction } from '#/core/useAction';
import { useQueryKey, useServerData } from '#/core/useServerData';
import { goTab } from '#/shell/goTab';
import { takesPlace } from '#/ui/doubleTap';
import { EmptyState } from '#/ui/EmptyState';
import { Button } from '#/ui/form/Button';
import { Screen, ScrollScreen } from '#/ui/Screen';
import { Fields, useForm } from '../form/Fields';
import { jobsApi } from '../jobsApi';
import { jobColors, look } from '../look';
import { useJobCategories } from '../useJobCategories';
import { bodyOf, NEW_POST, postFields } from './jobPost';

export default function CompanyJobpost({ route }: ScreenProps<'CompanyJobpost'>) {
  if (route.params.type === 'company') return <PostCompany />;
  return (
    <Screen title="Job Post">
      <EmptyState icon="briefcase-outline" title="PostPersonal" />
    </Screen>
  );
}

function PostCompany() {
  const navigation = useNavigation();
  const client = useQueryClient();
  const portal = useQueryKey(['jobPortal']);
  const form = useForm(NEW_POST);
  const begun = useStore(form, (values) => values !== NEW_POST);
  const [posted, setPosted] = useState(false);
  const categories = useJobCategories();
  const industries = useServerData({ name: ['industries'], load: jobsApi.industries });

  const refuse = (detail: string) => toast({ type: 'error', title: 'Error', detail });
  const submit = useAction(
    async () => {
      const userid = await currentUserId();
      if (!userid || !form.getState().jobtitle) return refuse('Please complete all fields');
      await jobsApi.post(bodyOf(form.getState(), userid));
      setPosted(true);
      toast({ type: 'success', title: 'Success', detail: 'Job post created successfully' });
      void client.invalidateQueries({ queryKey: portal });
      goTab(navigation, 'JobDashboard');
    },
    (error) => refuse(serverMessage(error, 'Something went wrong', CHECK_CONNECTION)),
  );
  useUnfinished(begun && !submit.busy && !posted);

  return (
    <ScrollScreen
      title="Job Post"
      contentStyle={look.list}
      footer={
        <View style={look.bar}>
          <Button title="Continue" colors={jobColors} loading={submit.busy} onPress={takesPlace(submit.run)} />
        </View>
      }
    >
      <Fields form={form} fields={postFields(categories, industries)} />
    </ScrollScreen>
  );
}
