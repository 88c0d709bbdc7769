using Mobbi.AlienWorlds;

namespace Mobbi.SpaceShuttle.Tests;

public sealed class GravityTests
{
    [Theory]
    [InlineData(GravityState.Low)]
    [InlineData(GravityState.Normal)]
    [InlineData(GravityState.Heavy)]
    public void Whoever_and_whatever_floats_is_down_and_within_reach_soon_after_it_weighs_something(GravityState world)
    {
        AlienWorldsSet.Register();
        var play = Play.Open(PlaySet.WayTo("AlienWorlds/Gravity")).Run(1);
        var game = SceneController_ZGRV.Instance;
        var (waver, drifter) = (game.astronauts[0].The<AstronautTottle>(), game.astronauts[1].The<AstronautTottle>());
        drifter.Transform.Position = Camera.Main!.RightEdge(drifter.Transform.Position, .4f);
        var toy = game.gravityPropController.gravityProps[^1];
        toy.Transform.Position = Camera.Main.LeftEdge(toy.Transform.Position, .5f);
        Assert.True(waver.WaveAt(null));
        game.Choose(Array.IndexOf(game.choices, world));
        play.RunUntil(() => IsDown(waver) && IsDown(drifter) && toy.Transform.Position.Y < 1 && IsInPicture(toy));

        static bool IsDown(AstronautTottle one) => one is { IsIdle: true, IsInAir: false } && IsInPicture(one);

        static bool IsInPicture(Component one) => Camera.Main!.Inside(one.Transform.Position, .3f) == one.Transform.Position;
    }
}
