// TipTap alone, with paragraphs of text and nothing that listens to it.
import { Editor } from '@tiptap/core'
import { Document } from '@tiptap/extension-document'
import { Paragraph } from '@tiptap/extension-paragraph'
import { Text } from '@tiptap/extension-text'

new Editor({ element: document.querySelector('main'), extensions: [Document, Paragraph, Text] })
