using Mobbi.Ostrel;
using Mobbi.UI;
using Quillmark.AgeGate;
using Quillmark.Core;

namespace Toybox.Framework.Tests;

public sealed class AgeGateTests
{
    /// <summary>Character that stands for the backspace key in simulated input.</summary>
    const char Backspace = '<';

    readonly List<string> answers = [];
    readonly IAgeGateService gate;

    public AgeGateTests()
    {
        World.Start();
        AgeGateHandlerFactory.ConstructService("AgeGateHandler");
        gate = ServiceContainer.GetService<IAgeGateService>()!;
    }

    static string BirthYear(int age) => $"{DateTime.Now.Year - age:0000}";

    static bool IsShown => Scenes.FindObject("Gate")!.IsActive;

    static string Input => Scenes.FindObject("Year")!.Get<UiLabel>()!.Text;

    bool Open() => gate.ShowAgeGate(answers.Add);

    static void Press(string keys)
    {
        foreach (char key in keys) Scenes.FindObject(key == Backspace ? "Delete" : $"{key}")!.Get<UiButton>()!.Click();
    }

    static Key KeyFor(char character) => character == Backspace ? Key.Backspace : Key.D0 + (character - '0');

    [Fact]
    public void Year_can_be_typed_on_a_keyboard()
    {
        Open();
        foreach (char character in $"7{Backspace}{BirthYear(40)}")
        {
            var key = KeyFor(character);
            Keyboard.Press(key);
            Keyboard.Release(key);
            World.Simulate(.1f);
        }
        World.Simulate(.3f);

        Assert.Equal(["success"], answers);
    }

    [Fact]
    public void Digits_that_are_typed_within_one_frame_keep_their_order()
    {
        Open();
        World.Step();
        foreach (char digit in "1990") Keyboard.Press(KeyFor(digit));
        World.Step();
        Assert.Equal("1 9 9 0", Input);
    }

    [Theory]
    [InlineData(18, true)]
    [InlineData(60, true)]
    [InlineData(17, false)]
    [InlineData(-1, false)]
    [InlineData(130, false)]
    public void Only_adults_pass(int age, bool passes)
    {
        Assert.True(Open());

        World.Step();
        Press(BirthYear(age));
        World.Simulate(.2f);
        Assert.True(IsShown);

        World.Simulate(.1f);
        Assert.Equal(!passes, IsShown);
        Assert.Equal(passes ? ["success"] : [], answers);
    }

    [Fact]
    public void Digits_can_be_deleted_and_a_fifth_digit_is_ignored()
    {
        Open();
        World.Step();
        string year = BirthYear(40);
        Press($"<{year[..2]}<{year[1]}5<");
        Assert.Equal($"{year[0]} {year[1]} _ _", Input);

        Press($"{year[2..]}7");
        World.Simulate(.3f);
        Assert.Equal(["success"], answers);
    }

    [Fact]
    public void Third_wrong_year_closes_the_gate()
    {
        Open();
        World.Step();
        for (int i = 0; i < 2; i++)
        {
            Press("0000");
            World.Simulate(.3f);
            Assert.Equal("0 0 0 0", Input);
            World.Simulate(.3f);
            Assert.Equal("_ _ _ _", Input);
        }
        Press("0000");
        Assert.False(IsShown);
        Assert.Equal("error", Assert.Single(answers));

        Open();
        World.Step();
        Press("0000");
        Assert.True(IsShown);
    }

    [Fact]
    public void Back_button_does_nothing_before_the_gate_is_opened()
    {
        gate.BackButton();
        Assert.True(Open());
        Assert.Empty(answers);
    }

    [Fact]
    public void Only_one_gate_can_be_open_at_a_time()
    {
        Assert.True(Open());
        Assert.False(gate.ShowAgeGate(_ => Assert.Fail("The rejected gate has answered.")));
        gate.BackButton();
        Assert.Equal(["error"], answers);
    }

    [Fact]
    public void Correct_year_does_not_open_a_gate_that_is_shown_later()
    {
        Open();
        World.Step();
        Press(BirthYear(30));
        gate.BackButton();
        Open();
        World.Simulate(1);

        Assert.True(IsShown);
        Assert.Equal("error", Assert.Single(answers));
    }

    void ShowGate() => NavigationUtils.ShowAgeGateThen(() => answers.Add("in"), () => answers.Add("out"));

    [Fact]
    public void Correct_year_calls_the_action_for_success()
    {
        ShowGate();
        Assert.True(NavigationUtils.IsAgeGateOpen);

        World.Step();
        Press(BirthYear(40));
        World.Simulate(.3f);
        Assert.False(NavigationUtils.IsAgeGateOpen);
        Assert.Equal(["in"], answers);
    }

    [Fact]
    public void Closed_gate_calls_the_action_for_failure()
    {
        ShowGate();
        NavigationUtils.CloseAgeGate();
        Assert.Equal(["out"], answers);
    }

    [Fact]
    public void Missing_gate_calls_the_action_for_failure()
    {
        ServiceContainer.RemoveService<IAgeGateService>();
        ShowGate();
        Assert.Equal(["out"], answers);
    }

    [Fact]
    public void Device_with_a_kids_mode_shows_its_own_prompt()
    {
        OstrelAgeGateHandlerFactory.ConstructService("");
        var handler = OstrelAgeGateHandler.Instance;
        Assert.Throws<NotSupportedException>(() => handler.ShowAgeGate(answers.Add));

        var device = new FakeDevice();
        OstrelUtils.Plugin = device;
        Assert.True(handler.ShowAgeGate(answers.Add));
        Assert.False(handler.ShowAgeGate(answers.Add));

        handler.HandleData("SUCCESS");
        handler.HandleData("late");
        Assert.Equal("success", Assert.Single(answers));
        Assert.Equal(1, device.Prompts);
        Assert.Equal("OstrelPinAgegate", handler.Name);
    }

    sealed class FakeDevice : IOstrelPlugin
    {
        public int Prompts;
        public void ShowPinPrompt() => Prompts++;
        public bool IsInKidsMode() => true;
    }
}
