namespace Mobbi.CreativeBuilding.Models;

/// <summary>
/// A model that a child can take apart and rebuild, told as a table of bricks from the lowest up. Each stands on a peg of one before it.
/// </summary>
/// <param name="Voice">What is heard when the finished model is touched.</param>
sealed record ModelPlan(string Name, string Voice, params BrickPlan[] Bricks)
{
    public int Width => Bricks.Max(static brick => brick.Right);

    /// <summary>Where a brick stands when the middle of the model's underside is at zero.</summary>
    public Vector3 PositionOf(BrickPlan brick) =>
        new((brick.X + brick.Shape.Width / 2f - Width / 2f) * Grid.PegSpacing, brick.Layer * Grid.Layer, 0);

    /// <summary>Hangs the looks of all its bricks on a thing, for a picture of it.</summary>
    public void Show(SceneObject sceneObject)
    {
        foreach (var brick in Bricks)
        {
            var renderer = sceneObject.AddChild(brick.Shape.Name, PositionOf(brick)).Add<ModelRenderer>();
            renderer.Model = brick.Shape.Model;
            renderer.Colour = brick.Colour;
        }
    }

    public Toy AsToy() => new()
    {
        Name = Name,
        Model = Model.Create(mesh =>
        {
            foreach (var brick in Bricks)
                using (mesh.At(PositionOf(brick))) mesh.Put(brick.Shape.Model, brick.Colour);
        }),
    };

    /// <summary>Whether nothing of the model ever comes over a place on top of a brick, as high as people are.</summary>
    /// <param name="x">From the middle of the brick.</param>
    public bool IsFreeAbove(BrickPlan brick, float x)
    {
        float place = brick.X + brick.Shape.Width / 2f + x / Grid.PegSpacing;
        return !Bricks.Any(other => other.Layer >= brick.Top && other.X < place + 1.5f && other.Right > place - 1.5f);
    }
}
