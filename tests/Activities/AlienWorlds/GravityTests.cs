using Mobbi.AlienWorlds;
using Mobbi.AttachPoints;

namespace Mobbi.SpaceShuttle.Tests;

public sealed class GravityTests
{
    readonly PlaySession play;

    public GravityTests()
    {
        AlienWorldsSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("AlienWorlds/Gravity")).Wait(1);
    }

    static SceneController_ZGRV Game => SceneController_ZGRV.Instance;

    static List<GravityProp> Props => Game.gravityPropController.gravityProps;

    [Theory]
    [InlineData(GravityState.Low)]
    [InlineData(GravityState.Normal)]
    [InlineData(GravityState.Heavy)]
    public void Floating_astronauts_and_toys_land_on_the_screen_soon_after_gravity_returns(GravityState gravity)
    {
        var waver = Game.astronauts[0].Require<AstronautTottle>();
        var drifter = Game.astronauts[1].Require<AstronautTottle>();
        var toy = Props[^1];
        drifter.Transform.Position = Camera.Main!.GetRightEdge(drifter.Transform.Position, distance: .4f);
        toy.Transform.Position = Camera.Main!.GetLeftEdge(toy.Transform.Position, distance: .5f);
        Assert.True(waver.WaveAtCamera());

        SelectGravity(gravity);

        play.WaitUntil(() => HasLanded(waver) && HasLanded(drifter) && toy.Transform.Position.Y < 1 && IsOnScreen(toy));

        static bool HasLanded(AstronautTottle astronaut) => astronaut is { IsIdle: true, IsInAir: false } && IsOnScreen(astronaut);

        static bool IsOnScreen(Component component) =>
            Camera.Main!.ClampToView(component.Transform.Position, margin: .3f) == component.Transform.Position;
    }

    [Theory]
    [InlineData(GravityState.Low)]
    [InlineData(GravityState.Normal)]
    [InlineData(GravityState.Heavy)]
    public void An_astronaut_thrown_upside_down_lands_upright_after_gravity_returns(GravityState gravity)
    {
        var astronaut = Game.astronauts[0].Require<AstronautTottle>();
        play.Touch(play.GetTouchPoint(astronaut.Name)).MoveTo(Screen.Size * new Vector2(.1f, .5f), seconds: .2f).Lift();
        play.WaitUntil(() => astronaut.Transform.Up.Y < 0);

        SelectGravity(gravity);
        play.WaitUntil(() => astronaut is { IsIdle: true, IsInAir: false });

        Assert.True(astronaut.Transform.Up.Y > .99f);
    }

    [Fact]
    public void Floating_astronauts_and_toys_do_not_stay_behind_the_arrow_buttons()
    {
        Component toy = Props[0];
        Component astronaut = Game.astronauts[1];
        toy.Transform.Position = Camera.Main!.GetLeftEdge(toy.Transform.Position, distance: -.5f);
        astronaut.Transform.Position = Camera.Main!.GetRightEdge(astronaut.Transform.Position, distance: -.5f);

        play.Wait(4);

        Assert.All([toy, astronaut], static component =>
            Assert.InRange(Camera.Main!.ToScreen(component.Transform.Position).X / Screen.Width, .1f, .9f));
    }

    [Fact]
    public void A_held_toy_keeps_its_size_and_faces_the_player()
    {
        var toy = play.Find<GravityProp>("Teddy bear");
        float size = toy.Transform.Scale.Y;

        PutIntoHand(toy);
        play.Wait(.5f);

        Assert.Equal(size, toy.Transform.Scale.Y, .01f);
        Assert.True(toy.Object.Require("Look").Transform.Forward.Z > .8f);
    }

    [Fact]
    public void Heavy_toys_land_side_by_side_without_covering_each_other()
    {
        const float AstronautWidth = 1;

        SelectGravity(GravityState.Heavy);
        play.Wait(2);

        var row = Props.OrderBy(static toy => toy.Transform.Position.X).ToList();
        foreach (var (toy, next) in row.Zip(row.Skip(1)))
            Assert.True(IsBeside(toy, next, next.Width), $"{toy.Name}, {next.Name}");
        foreach (var toy in row)
            Assert.All(Game.astronauts, astronaut => Assert.True(IsBeside(toy, astronaut, AstronautWidth), toy.Name));

        static bool IsBeside(GravityProp toy, Component other, float otherWidth)
        {
            float distance = MathF.Abs(other.Transform.Position.X - toy.Transform.Position.X);
            return distance > .45f * (toy.Width + otherWidth);
        }
    }

    [Theory]
    [InlineData(GravityState.Low)]
    [InlineData(GravityState.Normal)]
    public void A_toy_that_lands_on_an_astronaut_hops_down_to_the_ground(GravityState gravity)
    {
        SelectGravity(gravity);
        play.Wait(6);
        var toy = play.Find<GravityProp>("Teddy bear");
        var astronaut = Game.astronauts[0].Transform;

        toy.Transform.Position = astronaut.Position + new Vector3(.1f, 3.5f, 0);
        play.Wait(7);

        Assert.Equal(toy.groundLevel, toy.Transform.Position.Y, .1f);
        Assert.True(MathF.Abs(toy.Transform.Position.X - astronaut.Position.X) > .8f);
    }

    [Fact]
    public void Astronauts_do_not_crash_to_the_ground_inside_each_other()
    {
        var (astronaut, other) = (Game.astronauts[0].Transform, Game.astronauts[1].Transform);
        astronaut.Position = other.Position + new Vector3(.2f, 1, 0);
        SelectGravity(GravityState.Heavy);
        play.Wait(1);
        Assert.True(MathF.Abs(astronaut.Position.X - other.Position.X) > 1.1f);
    }

    [Fact]
    public void Floating_astronauts_move_apart_and_land_beside_each_other()
    {
        var (astronaut, other) = (Game.astronauts[0].Transform, Game.astronauts[1].Transform);
        astronaut.Position = other.Position + new Vector3(.2f, 1, 0);
        play.Wait(2);
        SelectGravity(GravityState.Normal);
        play.Wait(1);
        Assert.True(MathF.Abs(astronaut.Position.X - other.Position.X) > 1.1f);
    }

    [Fact]
    public void A_toy_released_under_heavy_gravity_falls_to_the_ground()
    {
        var toy = play.Find<GravityProp>("Teddy bear");
        PutIntoHand(toy);
        SelectGravity(GravityState.Heavy);
        play.Wait(1);

        toy.Detach();
        play.Wait(1);

        Assert.Equal(toy.groundLevel, toy.Transform.Position.Y, .01f);
    }

    static void SelectGravity(GravityState gravity) => Game.SelectGravity(Array.IndexOf(Game.choices, gravity));

    static void PutIntoHand(GravityProp toy) => toy.attachPoints.OfType<PropHoldPoint>().First(hand => hand.CanHoldProp(toy)).Attach(toy);
}
