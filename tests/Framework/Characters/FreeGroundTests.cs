using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class FreeGroundTests
{
    /// <summary>Type of barrier that prevents a character from stepping aside.</summary>
    public enum Barrier
    {
        Gap,
        Pond,
        Table,
        Fence,
    }

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Fact]
    public void Character_comes_out_from_behind_a_wall()
    {
        AddCover("Wall").Add<TapRelay>();

        var position = DropLeoBehindCover();

        Assert.True(MathF.Abs(position.X) > .5f || position.Z < -2);
    }

    [Fact]
    public void Character_stays_behind_an_object_that_can_be_moved_away()
    {
        AddCover("Basket").Add<DraggableItem>();

        var position = DropLeoBehindCover();

        Assert.InRange(position.X, -.5f, .5f);
        Assert.True(position.Z >= -2);
    }

    [Fact]
    public void Character_that_is_dropped_in_front_of_the_sky_stays_there()
    {
        new SceneObject(name: "Sky").Add<SwipeArea>();
        var leo = TestCharacters.Add<Human>("Leo", 3, configure: static leo => leo.Transform.Position = new(3, 0, 2));
        var finger = play.Touch("Leo");

        finger.MoveTo(FlatTestScene.PixelAt(0, .3f), seconds: .5f).Lift().Wait(3);

        Assert.Equal(2, leo.Transform.Position.Z);
    }

    [Theory]
    [InlineData(Barrier.Gap)]
    [InlineData(Barrier.Pond)]
    [InlineData(Barrier.Table)]
    [InlineData(Barrier.Fence)]
    public void Character_steps_aside_only_onto_free_ground(Barrier barrier)
    {
        var leo = TestCharacters.Add<Human>("Leo", 3);
        TestCharacters.Add<Human>("Mia");

        AddBarrier(barrier);
        var finger = play.Touch("Leo");

        finger.MoveTo(FlatTestScene.PixelAt(0, .3f), seconds: .5f).Lift().Wait(3);

        Assert.InRange(leo.Transform.Position.X, .75f, 3);
    }

    static SceneObject AddCover(string name)
    {
        var cover = FlatTestScene.AddBox(name);
        cover.Transform.SetPose(new(0, .5f, -2), Quaternion.Identity);
        return cover;
    }

    Vector3 DropLeoBehindCover()
    {
        var leo = TestCharacters.Add<Human>("Leo", 3);
        play.Touch("Leo").MoveTo(FlatTestScene.PixelAt(0, .3f), seconds: .5f).Lift().Wait(2);
        return leo.Transform.Position;
    }

    static void AddBarrier(Barrier barrier)
    {
        switch (barrier)
        {
            case Barrier.Table:
                FlatTestScene.AddBox("Barrier", -2.5f).Require<BoxCollider>().Size = new(3, 1, 20);
                break;

            case Barrier.Fence:
                FlatTestScene.AddBox("Barrier", -.45f).Require<BoxCollider>().Size = new(.05f, 1, 20);
                break;

            case Barrier.Pond:
                var surface = Model.Create(static mesh => mesh.AddBoxTop(width: 4, depth: 20, edgeRadius: .01f));
                new SceneObject(name: "Barrier") { Transform = { Position = new(-2.5f, 0, 0) } }.AddRenderer(surface, RenderRole.Water);
                new SceneObject(name: "Ground").Add<WalkArea>();
                break;

            case Barrier.Gap:
                new SceneObject(name: "Barrier") { Transform = { Position = new(-2.5f, 0, 0) } }.Add<Obstacle>().Size = new(3, 20);
                new SceneObject(name: "Ground").Add<WalkArea>();
                break;

            default: throw new ArgumentOutOfRangeException(nameof(barrier));
        }
    }
}
