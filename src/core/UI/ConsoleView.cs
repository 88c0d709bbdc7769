using System.Diagnostics;

namespace Quillmark.UI;

/// <summary>On-screen debug console that shows recent log lines and executes typed commands.</summary>
public sealed class ConsoleView : Component
{
    /// <summary>Maximum number of log lines in the debug console.</summary>
    public const int History = 40;

    static readonly OrderedDictionary<string, Action<string[]>> Commands = [];

    // Whether Echo is writing to the log, in which case the debug console must not show the lines twice. The value is per thread, since any
    // thread may log.
    [ThreadStatic]
    static bool isEchoing;

    readonly ConsoleHistory log = new(History);

    public UiLabel? output;

    /// <summary>
    /// Inline autocompletion preview: a label over the console's input field with the letters that the Tab key would add.
    /// </summary>
    public UiLabel? autofillPreview;

    public UiTextField? input;

    /// <summary>Button that opens the debug console. Hidden while the console is open.</summary>
    public SceneObject? showButton;

    /// <summary>Panel with the output and the input field of the debug console.</summary>
    public SceneObject? consoleView;

    static ConsoleView() => World.Ended += Commands.Clear;

    /// <summary>Active debug console, or null if there is none.</summary>
    public static ConsoleView? Instance { get => field.AliveOrNull(); private set; }

    bool IsShown => consoleView is { IsActiveInHierarchy: true };

    /// <summary>Registers a console command, replacing any existing one with the same name.</summary>
    /// <param name="callback">Called with the arguments: the words after the command.</param>
    public static void RegisterCommand(string command, Action<string[]> callback) => Commands[command] = callback;

    public static void ExecuteCommand(string command, string[] args)
    {
        if (Commands.TryGetValue(command, out var callback))
        {
            callback(args);
            return;
        }
        var suggestions = FindMatches(command);
        string message = $"'{command}' is not a recognised command";
        message += suggestions.Count == 0 ? "." : $", did you mean {string.Join(", ", suggestions)}.";
        Echo(message, Log.Level.Error);
    }

    /// <summary>Prints a console command's output in bold and logs it. Does nothing if there is no debug console.</summary>
    public static void Echo(string message, Log.Level logType)
    {
        if (Instance is not { } console) return;
        isEchoing = true;
        try { Log.Write(new(logType, $"[Console] {message}")); }
        finally { isEchoing = false; }
        string? trace = logType == Log.Level.Exception ? new StackTrace().ToString() : null;
        console.log.Add(new Log.Line(logType, $"<b>{message}</b>", trace));
    }

    public void ShowConsoleView() => Show(true);

    public void HideConsoleView() => Show(false);

    /// <summary>Executes the command typed into the debug console.</summary>
    public void ExecuteCommand()
    {
        if (input is not { Text: { Length: > 0 } text }) return;
        log.Add($"<color=#BBB>> {text}</color>");
        string[] words = text.Trim(' ').Split(' ');
        input.Text = "";
        ExecuteCommand(words[0], args: words[1..]);
    }

    /// <summary>
    /// Autocompletes the typed console command up to the longest common prefix of all matches. If there is nothing to add, lists the
    /// matches.
    /// </summary>
    public void TryAutocompleteInput()
    {
        if (input is null) return;
        var matches = FindMatches(input.Text);
        string completed = CommandCompletion.FindCommonPrefix(matches);
        if (completed == "") return;
        if (completed.Length == input.Text.Length)
        {
            foreach (string match in matches) Echo(match, Log.Level.Info);
            return;
        }
        input.Text = completed;
        input.Caret = completed.Length;
    }

    protected override void OnCreated()
    {
        // Only one console can be active.
        if (Instance is not null) return;
        Instance = this;
        Object.KeepAcrossScenes();
        Object.Name = "(Singleton) Console View";
        RegisterCommand("echo", EchoWords);
        RegisterCommand("help", ListCommands);
        RegisterCommand("clear", _ => log.Clear());
        if (input is not null) input.Submitted += HandleSubmit;
        Log.LineWritten += HandleLog;
        Log.Info("ConsoleView Initialized");
    }

    protected override void OnUpdate()
    {
        if (Instance != this || !IsShown) return;
        if (input is { HasFocus: true } && Keyboard.WasPressed(Key.Tab)) TryAutocompleteInput();
        UpdateAutofillPreview();
    }

    protected override void OnLateUpdate()
    {
        if (!IsShown || output is null) return;
        if (log.TakeNewText() is { } text) output.Text = text;
    }

    protected override void OnDestroyed()
    {
        if (Instance != this) return;
        Log.LineWritten -= HandleLog;
        Instance = null;
    }

    void Show(bool isShown)
    {
        if (showButton is not null) showButton.IsActive = !isShown;
        if (consoleView is not null) consoleView.IsActive = isShown;
    }

    // The Return key removes the focus from the field. Restores it, so that the next command can be typed immediately.
    void HandleSubmit(string text)
    {
        ExecuteCommand();
        input!.Focus();
    }

    void HandleLog(Log.Line line)
    {
        if (!isEchoing) log.Add(line);
    }

    void UpdateAutofillPreview()
    {
        if (autofillPreview is null || input is null) return;
        string text = input.Text;
        bool hasArguments = text.Contains(' ');
        string completed = hasArguments ? "" : CommandCompletion.FindCommonPrefix(FindMatches(text));
        // The typed letters are transparent in the preview, since the input field itself shows them.
        autofillPreview.Text = completed == "" ? "" : $"<color=#0000>{text}</color>{completed[text.Length..]}";
    }

    static void EchoWords(string[] words)
    {
        if (words.Length > 0) Echo(string.Join(' ', words), Log.Level.Info);
    }

    static void ListCommands(string[] words)
    {
        List<string> commands = words.Length > 0 ? FindMatches(words[0]) : [.. Commands.Keys];
        foreach (string command in commands) Echo(command, Log.Level.Info);
    }

    static List<string> FindMatches(string text) => CommandCompletion.FindMatches(Commands.Keys, text);
}
