using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

/// <summary>Test helpers that add a floor and the shapes of bricks to building scenes.</summary>
static class TestBlocks
{
    public static void AddFloor()
    {
        var floor = new SceneObject(name: "Floor");
        floor.Transform.Position = new(0, FloorY - .5f, 0);
        floor.Add<BoxCollider>(box => box.Size = new(40, 1, 4));
    }

    /// <summary>Adds a collider and an image to a brick, one unit high. The origin of the brick is its bottom centre.</summary>
    public static void AddBlock(SceneObject brick, int width)
    {
        brick.Add<BoxCollider>(box =>
        {
            box.Centre = new(0, .5f, 0);
            box.Size = new(width - .04f, .96f, .9f);
        });
        AddImage(brick, width);
    }

    public static void AddImage(SceneObject owner, int width) => owner.Add<SpriteRenderer>(renderer =>
    {
        renderer.Size = new(width, 1);
        renderer.Pivot = new(.5f, 0);
    });
}
