using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>
/// A model to take apart and to rebuild. It sleeps until somebody brings it into play. Its own place is as high as the underside of its
/// lowest row.
/// </summary>
public sealed record BrickModel(string Name, params IReadOnlyList<BrickModel.Part> Parts) : IPrefab
{
    /// <param name="X">Where its middle stands, in pegs from the model's own.</param>
    /// <param name="Layer">How many layers lie below it.</param>
    public sealed record Part(BrickShape Shape, Colour Colour, float X, int Layer, Texture? Print = null);

    Sizing IPrefab.Sizing => Sizing.Grid;

    public void Build(SceneObject sceneObject)
    {
        sceneObject.IsActive = false;
        sceneObject.Add<BuildBlueprint>().buildComponenets = [.. Parts.Select((part, i) =>
        {
            var brick = sceneObject.AddChild($"{part.Shape.Name} {i + 1}", Grid.At(part.X, part.Layer, 0));
            new BuildingBrick<KiroPlasticBrickWithClickEvent>(part.Shape, part.Colour, part.Print).Build(brick);
            var piece = brick.Require<KiroPlasticBrick>();
            piece.highlightChoice = i;
            return piece;
        })];
    }
}
