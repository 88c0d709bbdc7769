namespace Toybox;

/// <summary>Text input field. The focused field receives the keyboard input.</summary>
public sealed class UiTextField : UiControl, IPointerClick
{
    // Time for which the blinking caret is visible or hidden.
    const float BlinkSeconds = .5f;

    EditedText content = new("", caret: 0);

    // Time of the last change. The caret is visible immediately after it.
    double lastEdit;

    /// <summary>Text field with the keyboard focus, or null.</summary>
    public static UiTextField? Focused { get; private set; }

    /// <summary>Label that displays the text.</summary>
    public UiLabel? Label { get; set; }

    /// <summary>Placeholder label, displayed while the field is empty.</summary>
    public UiLabel? Hint { get; set; }

    /// <summary>Maximum number of characters, or 0 for no limit.</summary>
    public int MaxLength { get; set; }

    /// <summary>Whether the Return key inserts a line break instead of submitting the text.</summary>
    public bool IsMultiline { get; set; }

    public event Action<string>? Changed;

    /// <summary>Raised when the player submits the text with the Return key. The argument is the text.</summary>
    public event Action<string>? Submitted;

    public string Text
    {
        get => content.Text;
        set => Change(new(value ?? "", Caret));
    }

    /// <summary>Caret position: the index of the character after it.</summary>
    public int Caret
    {
        get => content.Caret;
        set => content = content.MoveCaret(value);
    }

    public bool HasFocus => Focused == this;

    /// <summary>Whether the caret is currently visible. It blinks while the field has the focus.</summary>
    internal bool ShowsCaret => HasFocus && (Time.UnscaledNow - lastEdit) % (2 * BlinkSeconds) < BlinkSeconds;

    public void Focus()
    {
        if (!CanInteract) return;
        Focused = this;
        lastEdit = Time.UnscaledNow;
        Caret = Text.Length;
    }

    /// <summary>Removes the keyboard focus from the field.</summary>
    public void RemoveFocus()
    {
        if (HasFocus) Focused = null;
    }

    /// <summary>Inserts text at the caret.</summary>
    public void Type(string typed)
    {
        if (!IsMultiline) typed = typed.ReplaceLineEndings("");
        Change(content.Insert(typed, MaxLength > 0 ? MaxLength : null));
    }

    /// <summary>Deletes the character before the caret.</summary>
    public void Backspace()
    {
        if (Caret > 0) Change(content.DeleteBefore());
    }

    public void OnPointerClick(PointerEvent pointer) => Focus();

    internal static void Reset() => Focused = null;

    protected override void OnStarted() => UpdateLabels();

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!HasFocus) return;
        Edit();
        MoveCaret();
        if (Keyboard.WasPressed(Key.Enter)) EndLine();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        RemoveFocus();
    }

    void Edit()
    {
        if (Keyboard.TypedText.Length > 0) Type(Keyboard.TypedText);
        if (Keyboard.WasPressed(Key.Backspace)) Backspace();
        if (Keyboard.WasPressed(Key.Delete) && Caret < Text.Length) Change(content.DeleteAfter());
    }

    void MoveCaret()
    {
        if (Keyboard.WasPressed(Key.Left)) content = content.MoveLeft();
        if (Keyboard.WasPressed(Key.Right)) content = content.MoveRight();
        if (Keyboard.WasPressed(Key.Home)) Caret = 0;
        if (Keyboard.WasPressed(Key.End)) Caret = Text.Length;
    }

    // Inserts a line break or, in a field with a single line, submits the text.
    void EndLine()
    {
        if (IsMultiline)
        {
            Type("\n");
            return;
        }
        RemoveFocus();
        Raise(Submitted, Text);
    }

    void Change(EditedText newContent)
    {
        string previousText = Text;
        content = newContent;
        lastEdit = Time.UnscaledNow;
        if (Text == previousText) return;
        UpdateLabels();
        Raise(Changed, Text);
    }

    void UpdateLabels()
    {
        if (Label.IsAlive())
        {
            Label.ParsesTags = false;
            Label.Text = Text;
            Label.Field = this;
        }
        if (Hint.IsAlive()) Hint.IsEnabled = Text.Length == 0;
    }
}
