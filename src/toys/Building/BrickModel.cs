using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>
/// Prefab of a brick model that flies apart into its bricks, for the player to rebuild. Initially inactive, with its origin at the bottom
/// of the lowest layer.
/// </summary>
public sealed record BrickModel(string Name, params IReadOnlyList<BrickModel.Part> Parts) : IPrefab
{
    /// <summary>Single brick of a <see cref="BrickModel"/>.</summary>
    /// <param name="X">X position of the brick's centre relative to the model's centre, in pegs.</param>
    /// <param name="Layer">Number of layers below the brick.</param>
    public sealed record Part(BrickShape Shape, Colour Colour, float X, int Layer, Texture? Print = null);

    Sizing IPrefab.Sizing => Sizing.Grid;

    public void Build(SceneObject sceneObject)
    {
        sceneObject.IsActive = false;
        sceneObject.Add<BuildBlueprint>().buildComponenets = [.. Parts.Select((part, i) =>
        {
            var brick = sceneObject.AddChild($"{part.Shape.Name} {i + 1}", Grid.GetPosition(part.X, part.Layer, 0));
            new BuildingBrick<KiroPlasticBrickWithClickEvent>(part.Shape, part.Colour, part.Print).Build(brick);
            var piece = brick.Require<KiroPlasticBrick>();
            piece.highlightChoice = i;
            return piece;
        })];
    }
}
