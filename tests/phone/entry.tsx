import { rewriteElements } from '#/core/element/elements';
import { createElement, type ReactElement } from 'react';

const Word = (_props: { children?: string }) => null;

rewriteElements((type, props) => (type === Word ? { ...props, children: `${props.children}!` } : props));

const elements = [<Word key="own">written</Word>, createElement(Word, null, 'called')] as ReactElement<{
  children: string;
}>[];

Object.assign(globalThis, { created: elements.map((element) => element.props.children) });
