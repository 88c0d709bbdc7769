using Quillmark.AgeGate;
using Quillmark.Core;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of the age gate. Records the answers of the player.</summary>
public abstract class AgeGateTestBase
{
    /// <summary>Character that stands for the backspace key in simulated input.</summary>
    protected const char Backspace = '<';

    protected readonly List<string> answers = [];
    protected readonly IAgeGateService gate;

    protected AgeGateTestBase()
    {
        World.Start();
        AgeGateHandlerFactory.ConstructService("AgeGateHandler");
        gate = ServiceContainer.GetService<IAgeGateService>()!;
    }

    protected static string BirthYear(int age) => $"{DateTime.Now.Year - age:0000}";

    protected static string Input => Scenes.FindObject("Year")!.Get<UiLabel>()!.Text;

    protected bool Open() => gate.ShowAgeGate(answers.Add);

    protected static void Press(string keys)
    {
        foreach (char key in keys) Scenes.FindObject(key == Backspace ? "Delete" : $"{key}")!.Get<UiButton>()!.Click();
    }
}
