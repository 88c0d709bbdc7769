using Quillmark.AgeGate;
using Quillmark.Core;

namespace Toybox.Framework.Tests;

/// <summary>Age gate in an empty app, with a log of its answers.</summary>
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
