using Mobbi.AlienWorlds;
using Mobbi.AttachPoints;

namespace Mobbi.SpaceShuttle.Tests;

public sealed class GravityTests
{
    [Theory]
    [InlineData(GravityState.Low)]
    [InlineData(GravityState.Normal)]
    [InlineData(GravityState.Heavy)]
    public void Floating_astronauts_and_toys_land_on_the_screen_soon_after_gravity_returns(GravityState gravity)
    {
        AlienWorldsSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("AlienWorlds/Gravity")).Wait(1);
        var game = SceneController_ZGRV.Instance;
        var waver = game.astronauts[0].Require<AstronautTottle>();
        var drifter = game.astronauts[1].Require<AstronautTottle>();
        drifter.Transform.Position = Camera.Main!.GetRightEdge(drifter.Transform.Position, beyond: .4f);
        var toy = game.gravityPropController.gravityProps[^1];
        toy.Transform.Position = Camera.Main.GetLeftEdge(toy.Transform.Position, beyond: .5f);
        Assert.True(waver.WaveAt(null));
        game.SelectGravity(Array.IndexOf(game.choices, gravity));
        play.WaitUntil(() => IsDown(waver) && IsDown(drifter) && toy.Transform.Position.Y < 1 && IsInPicture(toy));

        static bool IsDown(AstronautTottle tottle) => tottle is { IsIdle: true, IsInAir: false } && IsInPicture(tottle);

        static bool IsInPicture(Component component) =>
            Camera.Main!.ClampToView(component.Transform.Position, .3f) == component.Transform.Position;
    }

    [Theory]
    [InlineData(GravityState.Low)]
    [InlineData(GravityState.Normal)]
    [InlineData(GravityState.Heavy)]
    public void An_astronaut_thrown_upside_down_lands_upright_after_gravity_returns(GravityState gravity)
    {
        AlienWorldsSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("AlienWorlds/Gravity")).Wait(1);
        var game = SceneController_ZGRV.Instance;
        var thrown = game.astronauts[0].Require<AstronautTottle>();
        int pointerId = play.Press(play.GetTouchPoint(thrown.Name));
        play.Move(pointerId, Screen.Size * new Vector2(.6f, .5f), seconds: .2f).Release(pointerId);
        play.WaitUntil(() => thrown.Transform.Up.Y < 0);
        game.SelectGravity(Array.IndexOf(game.choices, gravity));
        play.WaitUntil(() => thrown is { IsIdle: true, IsInAir: false });
        Assert.True(thrown.Transform.Up.Y > .99f);
    }

    [Fact]
    public void Floating_astronauts_and_toys_do_not_stay_behind_the_arrow_buttons()
    {
        AlienWorldsSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("AlienWorlds/Gravity")).Wait(1);
        var game = SceneController_ZGRV.Instance;
        Component toy = game.gravityPropController.gravityProps[0];
        Component astronaut = game.astronauts[1];
        toy.Transform.Position = Camera.Main!.GetLeftEdge(toy.Transform.Position, beyond: -.5f);
        astronaut.Transform.Position = Camera.Main.GetRightEdge(astronaut.Transform.Position, beyond: -.5f);
        play.Wait(4);
        Assert.All([toy, astronaut], static component =>
            Assert.InRange(Camera.Main!.ToScreen(component.Transform.Position).X / Screen.Width, .1f, .9f));
    }

    [Fact]
    public void A_held_toy_keeps_its_size_and_faces_the_player()
    {
        AlienWorldsSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("AlienWorlds/Gravity")).Wait(1);
        var toy = play.Find<GravityProp>("Teddy bear");
        float size = toy.Transform.Scale.Y;
        toy.attachPoints.OfType<PropHoldPoint>().First(hand => hand.CanHoldProp(toy)).Attach(toy);
        play.Wait(.5f);
        Assert.Equal(size, toy.Transform.Scale.Y, .01f);
        Assert.True(toy.Object.Require("Look").Transform.Forward.Z > .8f);
    }

    [Fact]
    public void Heavy_toys_land_side_by_side_without_covering_each_other()
    {
        AlienWorldsSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("AlienWorlds/Gravity")).Wait(1);
        var game = SceneController_ZGRV.Instance;
        game.SelectGravity(Array.IndexOf(game.choices, GravityState.Heavy));
        play.Wait(2);
        var row = game.gravityPropController.gravityProps.OrderBy(static toy => toy.Transform.Position.X).ToList();
        foreach (var (prop, next) in row.Zip(row.Skip(1)))
            Assert.True(next.Transform.Position.X - prop.Transform.Position.X > .45f * (prop.Width + next.Width),
                $"{prop.Name}, {next.Name}");
        Assert.All(row, toy => Assert.All(game.astronauts, astronaut =>
            Assert.True(MathF.Abs(toy.Transform.Position.X - astronaut.Transform.Position.X) > .45f * (toy.Width + 1), toy.Name)));
    }

    [Fact]
    public void A_toy_released_under_heavy_gravity_falls_to_the_ground()
    {
        AlienWorldsSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("AlienWorlds/Gravity")).Wait(1);
        var game = SceneController_ZGRV.Instance;
        var toy = play.Find<GravityProp>("Teddy bear");
        toy.attachPoints.OfType<PropHoldPoint>().First(hand => hand.CanHoldProp(toy)).Attach(toy);
        game.SelectGravity(Array.IndexOf(game.choices, GravityState.Heavy));
        play.Wait(1);
        toy.Detach();
        play.Wait(1);
        Assert.Equal(toy.groundLevel, toy.Transform.Position.Y, .01f);
    }
}
