namespace Toybox;

/// <summary>Text with a caret. Each edit returns the changed text, and never splits a character that takes two code units.</summary>
readonly record struct EditedText
{
    public EditedText(string text, int caret)
    {
        Text = text;
        Caret = Math.Clamp(caret, 0, text.Length);
    }

    public string Text { get; }

    /// <summary>Caret position, as the index of the following character.</summary>
    public int Caret { get; }

    public EditedText MoveCaret(int caret) => new(Text, caret);

    /// <summary>Inserts text at the caret.</summary>
    public EditedText Insert(string typed) => new(Text.Insert(Caret, typed), Caret + typed.Length);

    /// <summary>Deletes the character before the caret.</summary>
    public EditedText DeleteBefore()
    {
        if (Caret == 0) return this;
        int length = Caret > 1 && char.IsLowSurrogate(Text[Caret - 1]) ? 2 : 1;
        return new(Text.Remove(Caret - length, length), Caret - length);
    }

    /// <summary>Deletes the character after the caret.</summary>
    public EditedText DeleteAfter()
    {
        if (Caret == Text.Length) return this;
        int length = char.IsHighSurrogate(Text[Caret]) ? 2 : 1;
        return MoveCaret(Caret + length).DeleteBefore();
    }
}
