using Quillmark.UI;

namespace Toybox.Examples;

/// <summary>Example scene that opens the debug console.</summary>
sealed class DebugConsole : SubScene
{
    protected override void Build()
    {
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()));
        Add(Toy.Animal("dog"), yaw: 150);
        // The app may already have a console, which is inactive.
        var console = ConsoleView.Instance ?? Add(new ConsolePrefab()).Require<ConsoleView>();
        console.Object.Require("DebugConsole").IsActive = true;
        Add<ConsoleOpener>().console = console;
    }

    sealed class ConsoleOpener : Component
    {
        public ConsoleView console = null!;

        protected override void OnStarted()
        {
            console.ShowConsoleView();
            Log.Warning("Warnings are yellow.");
            console.input!.Text = "echo Answers are bold.";
            console.ExecuteCommand();
            console.input.Text = "hel";
        }
    }
}
