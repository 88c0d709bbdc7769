using Mobbi.Ostrel;
using Mobbi.UI;

namespace Toybox.Framework.Tests;

/// <summary>Tests for the age prompt that devices with a kids mode show instead of the app's age gate.</summary>
public sealed class DevicePromptTests
{
    readonly List<string> answers = [];
    readonly FakeDevice device = new();
    readonly OstrelAgeGateHandler handler;

    public DevicePromptTests()
    {
        World.Start();
        OstrelAgeGateHandlerFactory.ConstructService("");
        handler = OstrelAgeGateHandler.Instance;
    }

    [Fact]
    public void Prompt_requires_a_device() => Assert.Throws<NotSupportedException>(() => handler.ShowAgeGate(answers.Add));

    [Fact]
    public void Prompt_that_fails_does_not_count_as_open()
    {
        Assert.Throws<NotSupportedException>(() => NavigationUtils.WithAgeGate());
        Assert.False(NavigationUtils.IsAgeGateOpen);
    }

    [Fact]
    public void Only_one_prompt_is_shown_at_a_time()
    {
        OstrelUtils.Plugin = device;

        Assert.True(handler.ShowAgeGate(answers.Add));
        Assert.False(handler.ShowAgeGate(answers.Add));

        Assert.Equal(1, device.Prompts);
    }

    [Fact]
    public void Only_the_first_answer_counts()
    {
        OstrelUtils.Plugin = device;
        handler.ShowAgeGate(answers.Add);

        handler.HandleData("SUCCESS");
        handler.HandleData("late");

        Assert.Equal(["success"], answers);
    }

    [Fact]
    public void Handler_has_the_name_that_the_device_expects() => Assert.Equal("OstrelPinAgegate", handler.Name);

    sealed class FakeDevice : IOstrelPlugin
    {
        public int Prompts { get; private set; }

        public void ShowPinPrompt() => Prompts++;

        public bool IsInKidsMode() => true;
    }
}
