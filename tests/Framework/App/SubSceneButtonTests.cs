using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SubSceneButtonTests : FarmTestBase
{
    [Fact]
    public void Sub_scene_can_change_the_action_of_an_arrow_and_of_the_swipe_in_its_direction()
    {
        int taps = 0;
        CurrentSession.RightArrow.TapAction = () => taps++;
        play.Tap("Right arrow");
        WaitForTransition();
        Assert.Equal(1, taps);
        Assert.Equal(0, Transitions.CurrentTransitionIndex);

        SwipeLeft();
        Assert.Equal(2, taps);
        Assert.Equal(0, Transitions.CurrentTransitionIndex);
    }

    [Fact]
    public void Changed_arrow_affects_neither_code_nor_other_sub_scenes()
    {
        int taps = 0;
        CurrentSession.RightArrow.TapAction = () => taps++;
        CurrentSession.GoToNeighbour(direction: 1);
        play.Wait(.2f);
        WaitForTransition();
        play.Tap("Right arrow");
        WaitForTransition();
        Assert.Equal(0, taps);
        Assert.Equal(2, Transitions.CurrentTransitionIndex);
    }

    [Fact]
    public void Sub_scene_can_hide_its_arrows()
    {
        SwipeLeft();
        Assert.Equal(1, Transitions.CurrentTransitionIndex);
        Assert.True(IsShown("Left arrow"));
        CurrentSession.LeftArrow.IsHidden = true;
        play.Wait(1);
        Assert.False(IsShown("Left arrow"));

        SwipeLeft();
        Assert.True(IsShown("Left arrow"));
    }

    [Fact]
    public void Swipes_can_be_disabled_while_code_can_still_change_the_sub_scene()
    {
        SwipeLeft(duringSwipe: () => CurrentSession.AreSwipesDisabled = true);
        SwipeLeft();
        Assert.Equal(0, Transitions.CurrentTransitionIndex);
        Assert.False(IsShown("Right arrow"));
        Assert.True(IsShown("Home"));
        Assert.Equal(0, Transitions.FloatTransitionValue, .01f);

        CurrentSession.GoToNeighbour(direction: 1);
        play.Wait(.2f);
        WaitForTransition();
        Assert.Equal(1, Transitions.CurrentTransitionIndex);
        Assert.True(IsShown("Right arrow"));
    }

    static bool IsShown(string button) => Scenes.FindFirst<ActivityButtons>()!.Object.Find(button)!.IsActive;
}
