namespace Toybox;

/// <summary>A field that grown-ups write in. The one with the focus gets what is typed.</summary>
public sealed class UiTextField : UiControl, IPointerClick
{
    const float Blink = .5f;

    string text = "";
    int caret;

    /// <summary>The one that is written in now.</summary>
    public static UiTextField? Focused { get; private set; }

    /// <summary>Where the text stands.</summary>
    public UiLabel? Label { get; set; }

    /// <summary>Shown while the field is empty.</summary>
    public UiLabel? Hint { get; set; }

    /// <summary>Characters that have room; 0 is any number.</summary>
    public int MaxLength { get; set; }

    /// <summary>Takes line breaks in, in place of ending with them.</summary>
    public bool IsMultiline { get; set; }

    public event Action<string>? Changed;

    /// <summary>Enter was pressed.</summary>
    public event Action<string>? Submitted;

    public string Text
    {
        get => text;
        set => SetText(value ?? "", caret);
    }

    /// <summary>The character before which the next one comes.</summary>
    public int Caret
    {
        get => caret;
        set => caret = Math.Clamp(value, 0, text.Length);
    }

    public bool HasFocus => Focused == this;

    /// <summary>Whether the caret is to be seen just now.</summary>
    internal bool ShowsCaret => HasFocus && (Time.UnscaledNow - lastEdit) % (2 * Blink) < Blink;

    double lastEdit;

    public void Focus()
    {
        if (!CanInteract) return;
        (Focused, lastEdit) = (this, Time.UnscaledNow);
        caret = text.Length;
    }

    public void Blur()
    {
        if (HasFocus) Focused = null;
    }

    /// <summary>Puts text in at the caret.</summary>
    public void Type(string more)
    {
        if (!IsMultiline) more = more.ReplaceLineEndings("");
        if (MaxLength > 0) more = more[..Math.Clamp(MaxLength - text.Length, 0, more.Length)];
        SetText(text.Insert(caret, more), caret + more.Length);
    }

    /// <summary>Takes the character before the caret away.</summary>
    public void Backspace()
    {
        if (caret == 0) return;
        int length = caret > 1 && char.IsLowSurrogate(text[caret - 1]) ? 2 : 1;
        SetText(text.Remove(caret - length, length), caret - length);
    }

    public void OnPointerClick(PointerEvent pointer) => Focus();

    internal static void Reset() => Focused = null;

    protected override void OnStarted() => Show();

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!HasFocus) return;
        if (Keyboard.TypedText.Length > 0) Type(Keyboard.TypedText);
        if (Keyboard.WasPressed(Key.Backspace)) Backspace();
        if (Keyboard.WasPressed(Key.Delete) && caret < text.Length)
        {
            caret += char.IsHighSurrogate(text[caret]) ? 2 : 1;
            Backspace();
        }
        if (Keyboard.WasPressed(Key.Left)) Caret--;
        if (Keyboard.WasPressed(Key.Right)) Caret++;
        if (Keyboard.WasPressed(Key.Home)) Caret = 0;
        if (Keyboard.WasPressed(Key.End)) Caret = text.Length;
        if (!Keyboard.WasPressed(Key.Enter)) return;
        if (IsMultiline) Type("\n");
        else
        {
            Blur();
            Raise(Submitted, text);
        }
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Blur();
    }

    void SetText(string now, int at)
    {
        (caret, lastEdit) = (Math.Clamp(at, 0, now.Length), Time.UnscaledNow);
        if (now == text) return;
        text = now;
        Show();
        Raise(Changed, text);
    }

    void Show()
    {
        if (Label.IsAlive())
        {
            Label.HasTags = false;
            Label.Text = text;
            Label.Field = this;
        }
        if (Hint.IsAlive()) Hint.IsEnabled = text.Length == 0;
    }
}
