using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class FreeGroundTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Theory]
    [InlineData("Wall")]
    [InlineData("Basket")]
    public void Character_comes_out_from_behind_an_object_unless_the_object_can_be_moved_away(string cover)
    {
        var leo = TestCharacters.Add<Human>("Leo", 3);
        var sceneObject = FlatTestScene.AddBox(cover);

        sceneObject.Transform.SetPose(new(0, .5f, -2), Quaternion.Identity);
        if (cover == "Basket") sceneObject.Add<DraggableItem>();
        else sceneObject.Add<TapRelay>();
        var finger = play.Touch("Leo");

        finger.MoveTo(FlatTestScene.PixelAt(0, .3f), seconds: .5f).Lift().Wait(2);

        Assert.Equal(cover == "Wall", MathF.Abs(leo.Transform.Position.X) > .5f || leo.Transform.Position.Z < -2);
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
    [InlineData("Gap")]
    [InlineData("Pond")]
    [InlineData("Table")]
    [InlineData("Fence")]
    public void Character_steps_aside_only_onto_free_ground(string obstacle)
    {
        var leo = TestCharacters.Add<Human>("Leo", 3);
        TestCharacters.Add<Human>("Mia");

        AddObstacle(obstacle);
        var finger = play.Touch("Leo");

        finger.MoveTo(FlatTestScene.PixelAt(0, .3f), seconds: .5f).Lift().Wait(3);

        Assert.InRange(leo.Transform.Position.X, .75f, 3);
    }

    static void AddObstacle(string kind)
    {
        switch (kind)
        {
            case "Table":
                FlatTestScene.AddBox(kind, -2.5f).Require<BoxCollider>().Size = new(3, 1, 20);
                break;

            case "Fence":
                FlatTestScene.AddBox(kind, -.45f).Require<BoxCollider>().Size = new(.05f, 1, 20);
                break;

            case "Pond":
                var surface = Model.Create(static mesh => mesh.AddBoxTop(width: 4, depth: 20, edgeRadius: .01f));
                new SceneObject(kind) { Transform = { Position = new(-2.5f, 0, 0) } }.AddRenderer(surface, RenderRole.Water);
                new SceneObject(name: "Ground").Add<WalkArea>();
                break;

            case "Gap":
                new SceneObject(kind) { Transform = { Position = new(-2.5f, 0, 0) } }.Add<Obstacle>().Size = new(3, 20);
                new SceneObject(name: "Ground").Add<WalkArea>();
                break;

            default: throw new ArgumentException(kind);
        }
    }
}
