using System.Diagnostics;

namespace Quillmark.UI;

/// <summary>Shows the last log lines on the screen and runs typed commands.</summary>
public sealed class ConsoleView : Component
{
    public const int History = 40;

    static readonly OrderedDictionary<string, Action<string[]>> Commands = [];

    // Lines are logged on any thread.
    [ThreadStatic]
    static bool isEchoing;

    readonly Queue<string> log = new();
    bool hasNewEntries;

    public UiLabel? output;

    /// <summary>Lies over the input and shows the letters that the Tab key would add.</summary>
    public UiLabel? autofillPreview;

    public UiTextField? input;

    /// <summary>Opens the panel, and is hidden while it is open.</summary>
    public SceneObject? showButton;

    /// <summary>The panel itself.</summary>
    public SceneObject? consoleView;

    static ConsoleView() => World.Ended += Commands.Clear;

    /// <summary>The one in use; none if there is no console.</summary>
    public static ConsoleView? Instance { get => field.OrNull(); private set; }

    bool IsShown => consoleView is { IsActiveInHierarchy: true };

    /// <summary>Makes a word known; an earlier command of that word gives way.</summary>
    /// <param name="callback">Gets the words after the command.</param>
    public static void RegisterCommand(string command, Action<string[]> callback) => Commands[command] = callback;

    public static void ExecuteCommand(string command, string[] args)
    {
        if (Commands.TryGetValue(command, out var callback))
        {
            callback(args);
            return;
        }
        var matches = FindMatches(command);
        Echo(matches.Count == 0 ? $"'{command}' is not a recognised command."
            : $"'{command}' is not a recognised command, did you mean {string.Join(", ", matches)}.", Log.Level.Error);
    }

    /// <summary>Logs an answer to a command, and shows it in bold. Without a console nobody has asked.</summary>
    public static void Echo(string message, Log.Level logType)
    {
        if (Instance is not { } console) return;
        isEchoing = true;
        try { Log.Write(new(logType, $"[Console] {message}")); }
        finally { isEchoing = false; }
        console.Mirror(new(logType, $"<b>{message}</b>", logType == Log.Level.Exception ? new StackTrace().ToString() : null));
    }

    public void ShowConsoleView() => Show(true);

    public void HideConsoleView() => Show(false);

    /// <summary>Runs what stands in the input.</summary>
    public void ExecuteCommand()
    {
        if (input is not { Text: { Length: > 0 } text }) return;
        AddEntry($"<color=#BBB>> {text}</color>");
        string[] words = text.Trim(' ').Split(' ');
        input.Text = "";
        ExecuteCommand(words[0], words[1..]);
    }

    /// <summary>Adds the letters that all fitting commands share; if there are none to add, lists the commands.</summary>
    public void TryAutocompleteInput()
    {
        if (input is null) return;
        var matches = FindMatches(input.Text);
        string closest = FindCommonPrefix(matches);
        if (closest == "") return;
        if (closest.Length == input.Text.Length)
        {
            foreach (string match in matches) Echo(match, Log.Level.Info);
            return;
        }
        input.Text = closest;
        input.Caret = closest.Length;
    }

    protected override void OnCreated()
    {
        // A second one stays silent.
        if (Instance is not null) return;
        Instance = this;
        Object.KeepAcrossScenes();
        Object.Name = "(Singleton) Console View";
        RegisterCommand("echo", EchoWords);
        RegisterCommand("help", ListCommands);
        RegisterCommand("clear", _ => Clear());
        if (input is not null) input.Submitted += HandleSubmit;
        Log.Written += HandleLog;
        Log.Info("ConsoleView Initialized");
    }

    protected override void OnUpdate()
    {
        if (Instance != this || !IsShown) return;
        if (input is { HasFocus: true } && Keyboard.WasPressed(Key.Tab)) TryAutocompleteInput();
        Preview();
    }

    protected override void OnLateUpdate()
    {
        if (!hasNewEntries || !IsShown || output is null) return;
        lock (log) (output.Text, hasNewEntries) = (string.Join('\n', log), false);
    }

    protected override void OnDestroyed()
    {
        if (Instance != this) return;
        Log.Written -= HandleLog;
        Instance = null;
    }

    void Show(bool shown)
    {
        if (showButton is not null) showButton.IsActive = !shown;
        if (consoleView is not null) consoleView.IsActive = shown;
    }

    // The field lets go with the Return key; the next command should need no touch.
    void HandleSubmit(string text)
    {
        ExecuteCommand();
        input!.Focus();
    }

    void HandleLog(Log.Line line)
    {
        if (!isEchoing) Mirror(line);
    }

    void Mirror(Log.Line line)
    {
        switch (line.Level)
        {
            case Log.Level.Info:
                AddEntry(line.Text);
                break;

            case Log.Level.Warning:
                AddEntry($"<color=#FFC>{line.Text}</color>");
                break;

            case Log.Level.Error:
                AddEntry($"<color=#FBB>{line.Text}</color>");
                break;

            case Log.Level.Exception:
                AddEntry($"<color=#FBB>{line.Text}</color>");
                AddEntry($"<color=#FBB>{line.Trace}</color>");
                break;
        }
    }

    void AddEntry(string text)
    {
        lock (log)
        {
            log.Enqueue(text);
            if (log.Count > History) log.Dequeue();
            hasNewEntries = true;
        }
    }

    void Clear()
    {
        lock (log) log.Clear();
        AddEntry("");
    }

    void Preview()
    {
        if (autofillPreview is null || input is null) return;
        string text = input.Text;
        string closest = text.Contains(' ') ? "" : FindCommonPrefix(FindMatches(text));
        autofillPreview.Text = closest == "" ? "" : $"<color=#0000>{text}</color>{closest[text.Length..]}";
    }

    static void EchoWords(string[] words)
    {
        if (words.Length > 0) Echo(string.Join(' ', words), Log.Level.Info);
    }

    static void ListCommands(string[] words)
    {
        foreach (string command in words.Length > 0 ? FindMatches(words[0]) : [.. Commands.Keys]) Echo(command, Log.Level.Info);
    }

    static List<string> FindMatches(string text) =>
        text == "" ? [] : [.. Commands.Keys.Where(command => command.StartsWith(text, StringComparison.OrdinalIgnoreCase))];

    /// <summary>In the letter case of the first one.</summary>
    static string FindCommonPrefix(List<string> texts)
    {
        if (texts.Count == 0) return "";
        int length = texts[0].Length;
        foreach (string text in texts)
            while (!text.StartsWith(texts[0][..length], StringComparison.OrdinalIgnoreCase)) length--;
        return texts[0][..length];
    }
}
