using Mobbi.Ostrel;

namespace Toybox.Framework.Tests;

public sealed class AgeGateServiceTests : AgeGateTestBase
{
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
