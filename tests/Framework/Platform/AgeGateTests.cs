using Mobbi.Ostrel;
using Mobbi.UI;
using Quillmark.AgeGate;
using Quillmark.Core;

namespace Toybox.Framework.Tests;

public sealed class AgeGateTests
{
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
        foreach (char key in keys) Scenes.FindObject(key == '<' ? "Delete" : $"{key}")!.Get<UiButton>()!.Click();
    }

    [Fact]
    public void The_year_can_be_typed_on_a_keyboard()
    {
        Open();
        foreach (char sign in "7<" + BirthYear(40))
        {
            var key = sign == '<' ? Key.Backspace : Key.D0 + (sign - '0');
            Keyboard.Press(key);
            Keyboard.Release(key);
            World.Simulate(.1f);
        }
        World.Simulate(.3f);
        Assert.Equal(["success"], answers);
    }

    [Fact]
    public void Digits_that_are_typed_faster_than_pictures_are_drawn_keep_their_order()
    {
        Open();
        World.Step();
        foreach (char digit in "1990") Keyboard.Press(Key.D0 + (digit - '0'));
        World.Step();
        Assert.Equal("1 9 9 0", Input);
    }

    [Theory]
    [InlineData(18, true)]
    [InlineData(60, true)]
    [InlineData(17, false)]
    [InlineData(-1, false)]
    [InlineData(130, false)]
    public void Only_grown_ups_pass(int age, bool passes)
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
    public void Digits_can_be_taken_back_and_a_fifth_does_not_count()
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
    public void The_third_wrong_year_closes_it()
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
    public void One_gate_at_a_time()
    {
        gate.BackButton();
        Assert.True(Open());
        Assert.False(gate.ShowAgeGate(_ => Assert.Fail("Nobody has asked.")));
        gate.BackButton();
        Assert.Equal(["error"], answers);
    }

    [Fact]
    public void A_year_that_was_right_opens_only_the_gate_that_it_was_typed_at()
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

    [Fact]
    public void The_answer_leads_on_or_to_a_refusal()
    {
        NavigationUtils.ShowAgeGateThen(() => answers.Add("in"), () => answers.Add("out"));
        Assert.True(NavigationUtils.IsAgeGateOpen);
        World.Step();
        Press(BirthYear(40));
        World.Simulate(.3f);
        Assert.False(NavigationUtils.IsAgeGateOpen);
        NavigationUtils.ShowAgeGateThen(() => answers.Add("in"), () => answers.Add("out"));
        NavigationUtils.CloseAgeGate();
        ServiceContainer.RemoveService<IAgeGateService>();
        NavigationUtils.ShowAgeGateThen(() => answers.Add("in"), () => answers.Add("no gate"));
        Assert.Equal(["in", "out", "no gate"], answers);
    }

    sealed class Device : IOstrelPlugin
    {
        public int Asked;
        public void ShowPinPrompt() => Asked++;
        public bool IsInKidsMode() => true;
    }

    [Fact]
    public void A_device_with_a_mode_for_children_asks_by_itself()
    {
        OstrelAgeGateHandlerFactory.ConstructService("");
        var handler = OstrelAgeGateHandler.Instance;
        Assert.Throws<NotSupportedException>(() => handler.ShowAgeGate(answers.Add));
        var device = new Device();
        OstrelUtils.Plugin = device;
        Assert.True(handler.ShowAgeGate(answers.Add));
        Assert.False(handler.ShowAgeGate(answers.Add));
        handler.HandleData("SUCCESS");
        handler.HandleData("late");
        Assert.Equal("success", Assert.Single(answers));
        Assert.Equal(1, device.Asked);
        Assert.Equal("OstrelPinAgegate", handler.Name);
    }
}
