using Quillmark.UI;

namespace Toybox.Examples;

/// <summary>The console that developers see, opened.</summary>
sealed class DebugConsole : Scene
{
    sealed class Talk : Component
    {
        protected override void OnStarted()
        {
            var console = ConsoleView.Instance!;
            console.ShowConsoleView();
            Log.Warning("Warnings are yellow.");
            console.input!.Text = "echo Answers are bold.";
            console.ExecuteCommand();
            console.input.Text = "hel";
        }
    }

    protected override void Build()
    {
        Add<Camera>(new(0, 3, -10), "Camera");
        Add<Stage>();
        Add(Toy.Animal("dog"), yaw: 150);
        Add(new ConsoleDesign());
        Add<Talk>();
    }
}
