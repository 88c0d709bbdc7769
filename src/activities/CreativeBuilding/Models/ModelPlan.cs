namespace Mobbi.CreativeBuilding.Models;

/// <summary>Definition of a brick model that the player can rebuild.</summary>
/// <param name="SoundName">Name of the sound that the finished model plays when tapped.</param>
/// <param name="Bricks">Bricks from bottom to top. Each brick must stand on a peg of an earlier one.</param>
sealed record ModelPlan(string Name, string SoundName, params BrickPlan[] Bricks)
{
    /// <summary>Width of the brick model, in pegs.</summary>
    public int Width => Bricks.Max(static brick => brick.Right);

    /// <summary>
    /// Creates the plan of a model by stacking bricks. Each brick comes to rest on the highest brick below it, or on the ground.
    /// </summary>
    /// <param name="bricks">Bricks in stacking order. X is the distance from the left edge of the model to that of the brick, in
    /// pegs.</param>
    public static ModelPlan Stack(string name, string soundName, params (BrickShape Shape, Colour Colour, int X)[] bricks)
    {
        List<BrickPlan> stack = [];
        foreach (var (shape, colour, x) in bricks)
        {
            var bricksBelow = stack.Where(below => below.X < x + shape.Width && x < below.Right);
            int layer = bricksBelow.Select(static below => below.Top).DefaultIfEmpty(0).Max();
            stack.Add(new(shape, colour, x, layer));
        }
        return new(name, soundName, [.. stack]);
    }

    /// <summary>Returns the position of a brick relative to the centre of the model's underside, in units.</summary>
    public Vector3 GetPosition(BrickPlan brick) =>
        new((brick.X + brick.Shape.Width / 2f - Width / 2f) * Grid.PegSpacing, brick.Layer * Grid.LayerHeight, 0);

    /// <summary>Adds renderers for all bricks of the model to an object, such as for a picture of the model.</summary>
    public void AddRenderers(SceneObject sceneObject)
    {
        foreach (var brick in Bricks)
        {
            var renderer = sceneObject.AddChild(brick.Shape.Name, GetPosition(brick)).Add<ModelRenderer>();
            renderer.Model = brick.Shape.Model;
            renderer.Colour = brick.Colour;
        }
    }

    /// <summary>Returns the finished brick model as a single object.</summary>
    public Toy CreateToy() => new()
    {
        Name = Name,
        Model = Model.Create(mesh =>
        {
            foreach (var brick in Bricks)
                using (mesh.PushTransform(GetPosition(brick))) mesh.AddModel(brick.Shape.Model, brick.Colour);
        }),
    };

    /// <summary>Returns whether a character has enough headroom on top of a brick in the finished model.</summary>
    /// <param name="x">X coordinate of the character, relative to the centre of the brick.</param>
    public bool IsFreeAbove(BrickPlan brick, float x)
    {
        const float HalfWidth = 1.5f;
        float peg = brick.X + brick.Shape.Width / 2f + x / Grid.PegSpacing;
        return !Bricks.Any(other => other.Layer >= brick.Top && other.X < peg + HalfWidth && other.Right > peg - HalfWidth);
    }
}
