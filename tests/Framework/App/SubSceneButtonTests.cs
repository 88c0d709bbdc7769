using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SubSceneButtonTests : FarmTestBase
{
    static bool IsShown(string button) => Scenes.FindFirst<ActivityButtons>()!.Object.Find(button)!.IsActive;

    [Fact]
    public void Sub_scene_can_hide_arrows_and_change_their_action()
    {
        Open();
        int taps = 0;
        CurrentSession.LeftArrow.IsHidden = true;
        CurrentSession.RightArrow.TapAction = () => taps++;
        play.Tap("Right arrow");
        WaitForTransition();
        Assert.Equal(1, taps);
        Assert.Equal(0, Transitions.CurrentTransitionIndex);
        Assert.False(IsShown("Left arrow"));

        // Swipes have the same action as the arrow.
        Swipe();
        Assert.Equal(2, taps);
        Assert.Equal(0, Transitions.CurrentTransitionIndex);

        CurrentSession.GoToNeighbour();
        play.Wait(.2f);
        WaitForTransition();
        play.Tap("Right arrow");
        WaitForTransition();
        Assert.Equal(2, taps);
        Assert.Equal(2, Transitions.CurrentTransitionIndex);
        Assert.True(IsShown("Left arrow"));

        Swipe();
        Assert.False(IsShown("Left arrow"));
    }

    [Fact]
    public void Swipes_can_be_disabled_while_code_can_still_change_the_sub_scene()
    {
        Open();
        Swipe(duringSwipe: () => CurrentSession.DisablesSwipes = true);
        Swipe();
        Assert.Equal(0, Transitions.CurrentTransitionIndex);
        Assert.False(IsShown("Right arrow"));
        Assert.True(IsShown("Home"));
        Assert.Equal(0, Transitions.FloatTransitionValue, .01f);

        CurrentSession.GoToNeighbour();
        play.Wait(.2f);
        WaitForTransition();
        Assert.Equal(1, Transitions.CurrentTransitionIndex);
        Assert.True(IsShown("Right arrow"));
    }
}
