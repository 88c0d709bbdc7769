using Mobbi.UI;
using Quillmark.AgeGate;
using Quillmark.Core;

namespace Toybox.Framework.Tests;

public sealed class AgeGateNavigationTests : AgeGateTestBase
{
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

    void ShowGate() => NavigationUtils.ShowAgeGateThen(() => answers.Add("in"), () => answers.Add("out"));
}
