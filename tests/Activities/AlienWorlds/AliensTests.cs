using Mobbi.AlienWorlds;
using Mobbi.Tottle.States;

namespace Mobbi.SpaceShuttle.Tests;

public sealed class AliensTests
{
    readonly PlaySession play;

    public AliensTests()
    {
        AlienWorldsSet.Register();
        play = PlaySession.Open(PlaySet.EntrySceneFor("AlienWorlds/Aliens")).Run(1).RunUntil(static () => Game.inScene);
    }

    static SceneController_WHAC Game => SceneController_WHAC.Instance;

    static MoleManager Aliens => Game.moleManager;

    [Fact]
    public void The_more_are_tapped_the_more_come_and_after_sixty_it_begins_anew()
    {
        foreach (var (taps, up) in ((int, int)[])[(10, 2), (30, 3), (45, 4)])
        {
            TapUpTo(taps);
            play.Run(1.3f);
            Assert.Equal(up, Aliens.activeMoles.Count(static mole => !mole.isTemporarilyRed));
        }
        TapUpTo(60);
        play.Run(1.3f);
        Assert.Equal(0, Aliens.Score);
    }

    [Fact]
    public void A_frenzy_ends_with_the_visit()
    {
        Aliens.OnRedAlienTapped(Aliens.moles[0]);
        play.Run(1.2f);
        Assert.True(Aliens.activeMoles.Count > 4);
        Assert.Equal(1.5f, Sound.Bus(MoleManager.Music_Whack).Pitch);
        Game.HandleTransitionAway();
        play.Run(2);
        Assert.Equal(1, Sound.Bus(MoleManager.Music_Whack).Pitch);
        Assert.Empty(Aliens.activeMoles);
        Assert.DoesNotContain(Aliens.moles, static mole => mole.IsOut);
    }

    [Fact]
    public void A_red_one_that_looks_out_when_the_child_leaves_is_not_red_next_time()
    {
        play.RunUntil(static () => Aliens.activeMoles.Exists(static mole => mole.isTemporarilyRed));
        Game.HandleTransitionAway();
        Assert.DoesNotContain(Aliens.moles, static mole => mole.isTemporarilyRed);
    }

    [Fact]
    public void Both_friends_cheer_also_in_the_middle_of_waving()
    {
        TapUpTo(9);
        Tottle_WHAC[] friends = [Aliens.tottle1, Aliens.tottle2];
        play.RunUntil(() => friends.All(static tottle => tottle.IsIdle));
        Assert.All(friends, static tottle => Assert.True(tottle.WaveAt(null)));
        TapUpTo(10);
        Assert.All(friends, static tottle => Assert.IsType<CelebratingState>(tottle.CurrentState));
    }

    void TapUpTo(int score)
    {
        while (Aliens.Score < score)
        {
            if (Aliens.activeMoles.Find(static mole => !mole.isTemporarilyRed && mole.IsOut) is { } next) Aliens.OnMoleTapped(next);
            else play.Run(.1f);
        }
    }
}
