using Mobbi.AlienWorlds;
using Mobbi.Tottle.States;

namespace Mobbi.SpaceShuttle.Tests;

public sealed class AliensTests
{
    readonly PlaySession play;

    public AliensTests()
    {
        AlienWorldsSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("AlienWorlds/Aliens")).Wait(1).WaitUntil(static () => Game.inScene);
    }

    static SceneController_WHAC Game => SceneController_WHAC.Instance;

    static MoleManager Aliens => Game.moleManager;

    [Theory]
    [InlineData(10, 2)]
    [InlineData(30, 3)]
    [InlineData(45, 4)]
    public void More_aliens_appear_as_the_score_grows(int score, int alienCount)
    {
        TapUpTo(score);
        // A red alien temporarily replaces a regular one, so the test waits until it has left.
        play.Wait(1.3f).WaitUntil(static () => !Aliens.activeMoles.Exists(static mole => mole.isTemporarilyRed), timeout: 5).Wait(.3f);

        Assert.Equal(alienCount, Aliens.activeMoles.Count(static mole => !mole.isTemporarilyRed));
    }

    [Fact]
    public void A_tap_with_a_finger_that_slips_hits_an_alien_and_does_not_miss_it()
    {
        play.WaitUntil(static () => Aliens.activeMoles.Exists(static mole => mole.IsOut)).Wait(.5f);
        var target = play.GetTouchPoint(Aliens.activeMoles[0].Name);

        play.Touch(target).MoveTo(target + new Vector2(.02f * Screen.Height, 0)).Lift();

        Assert.Equal(1, Aliens.Score);
        Assert.False(Sound.IsPlaying(Audio_SpaceShuttle.SFX.spsh_alien_ontap_wrong));
    }

    [Fact]
    public void The_score_restarts_at_sixty()
    {
        TapUpTo(60);
        play.Wait(1.3f);

        Assert.Equal(0, Aliens.Score);
    }

    [Fact]
    public void Leaving_the_scene_ends_the_fast_mode()
    {
        Aliens.OnRedAlienTapped(Aliens.moles[0]);
        play.Wait(1.2f);
        Assert.True(Aliens.activeMoles.Count > 4);
        Assert.Equal(1.5f, Sound.GetBus(MoleManager.Music_Whack).Pitch);
        Game.HandleTransitionAway();
        play.Wait(2);
        Assert.Equal(1, Sound.GetBus(MoleManager.Music_Whack).Pitch);
        Assert.Empty(Aliens.activeMoles);
        Assert.DoesNotContain(Aliens.moles, static mole => mole.IsOut);
    }

    [Fact]
    public void A_red_alien_is_no_longer_red_after_the_player_leaves()
    {
        play.WaitUntil(static () => Aliens.activeMoles.Exists(static mole => mole.isTemporarilyRed));
        Game.HandleTransitionAway();
        Assert.DoesNotContain(Aliens.moles, static mole => mole.isTemporarilyRed);
    }

    [Fact]
    public void Both_friends_celebrate_even_while_they_wave()
    {
        TapUpTo(9);
        Tottle_WHAC[] friends = [Aliens.tottle1, Aliens.tottle2];
        play.WaitUntil(() => friends.All(static tottle => tottle.IsIdle));
        Assert.All(friends, static tottle => Assert.True(tottle.WaveAtCamera()));
        TapUpTo(10);
        Assert.All(friends, static tottle => Assert.IsType<CelebratingState>(tottle.CurrentState));
    }

    void TapUpTo(int score)
    {
        while (Aliens.Score < score)
        {
            if (Aliens.activeMoles.Find(static mole => !mole.isTemporarilyRed && mole.IsOut) is { } next) Aliens.OnMoleTapped(next);
            else play.Wait(.1f);
        }
    }
}
