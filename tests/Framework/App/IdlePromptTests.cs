using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class IdlePromptTests
{
    [Fact]
    public void Inactive_player_is_prompted_after_each_timeout()
    {
        var play = PlaySession.Open<PondScene>();
        var pond = Pond.Instance!;
        Assert.Equal(SceneChangeState.InComplete, Pond.SceneChangeObservable.CurrentValue);

        play.Wait(4).Tap("Duck").Wait(4);
        Assert.Equal(0, pond.prompts);

        play.Wait(7);
        Assert.Equal(2, pond.prompts);
    }

    [Fact]
    public void Player_is_not_prompted_during_a_drag()
    {
        var play = PlaySession.Open<PondScene>();
        var finger = play.Touch("Duck").MoveTo(new Vector2(300, 300)).Wait(12);
        Assert.Equal(0, Pond.Instance!.prompts);

        finger.Lift().Wait(5.5f);
        Assert.Equal(1, Pond.Instance.prompts);
    }

    [Fact]
    public void Touches_do_not_restart_a_cancelled_timeout()
    {
        var play = PlaySession.Open<PondScene>();
        var pond = Pond.Instance!;
        pond.CancelTimeout();
        play.Wait(4).Tap("Duck").Wait(10);
        Assert.Equal(0, pond.prompts);

        pond.ResetTimeout();
        play.Wait(5.5f);
        Assert.Equal(1, pond.prompts);
    }

    [Fact]
    public void Touches_of_exempt_objects_do_not_delay_the_prompt()
    {
        var play = PlaySession.Open<PondScene>();
        play.Find("Duck").Add<IdleTimerExempt>();
        play.Wait(4).Tap("Duck").Wait(2);

        Assert.Equal(1, Pond.Instance!.prompts);
    }
}
