using Quillmark.UI;

namespace Toybox.Core.Tests;

/// <summary>Test fixture with an open debug console for entering commands.</summary>
sealed class TestConsole
{
    public TestConsole()
    {
        World.Start();
        new ConsolePrefab().Instantiate();
        View = ConsoleView.Instance!;
        View.ShowConsoleView();
    }

    public ConsoleView View { get; }

    public UiTextField Input => View.input!;

    /// <summary>Advances by one frame, and returns the lines that the console shows.</summary>
    public string[] ReadOutput()
    {
        World.Step();
        return View.output!.Text.Split('\n');
    }

    public void Enter(string text)
    {
        Input.Focus();
        Input.Text = text;
        Keyboard.Press(Key.Enter);
        World.Step();
    }

    public void Clear()
    {
        Enter("clear");
        Assert.Equal([""], ReadOutput());
    }
}
