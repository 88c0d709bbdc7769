namespace Toybox;

/// <summary>
/// Immutable text with a caret, for text input. Each edit returns the changed text. Never splits surrogate pairs, such as emoji.
/// </summary>
readonly record struct EditedText
{
    public EditedText(string text, int caret)
    {
        Text = text;
        Caret = Math.Clamp(caret, 0, text.Length);
    }

    /// <summary>Text without the caret.</summary>
    public string Text { get; }

    /// <summary>Caret position: the index of the character after it.</summary>
    public int Caret { get; }

    int CaretBefore => Caret >= 2 && char.IsSurrogatePair(Text, Caret - 2) ? Caret - 2 : Math.Max(Caret - 1, 0);

    int CaretAfter => Caret < Text.Length && char.IsSurrogatePair(Text, Caret) ? Caret + 2 : Math.Min(Caret + 1, Text.Length);

    /// <summary>Moves the caret to an index, clamped to the length of the text.</summary>
    public EditedText MoveCaret(int caret) => new(Text, caret);

    /// <summary>Moves the caret back by one character.</summary>
    public EditedText MoveLeft() => MoveCaret(CaretBefore);

    /// <summary>Moves the caret forward by one character.</summary>
    public EditedText MoveRight() => MoveCaret(CaretAfter);

    /// <summary>Inserts text at the caret.</summary>
    /// <param name="maxLength">Maximum length of the whole text, or null for no limit. Excess characters are dropped.</param>
    public EditedText Insert(string typed, int? maxLength = null)
    {
        int length = Math.Clamp((maxLength ?? int.MaxValue) - Text.Length, 0, typed.Length);
        if (length > 0 && char.IsSurrogatePair(typed, length - 1)) length--;
        return new(Text.Insert(Caret, typed[..length]), Caret + length);
    }

    /// <summary>Deletes the character before the caret, like the Backspace key.</summary>
    public EditedText DeleteBefore() => new(Text.Remove(CaretBefore, Caret - CaretBefore), CaretBefore);

    /// <summary>Deletes the character after the caret, like the Delete key.</summary>
    public EditedText DeleteAfter() => new(Text.Remove(Caret, CaretAfter - Caret), Caret);
}
