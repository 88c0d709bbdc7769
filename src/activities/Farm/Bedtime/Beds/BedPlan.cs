namespace Mobbi.Farm;

/// <summary>A bed, as a table of bricks. The first is its mattress, which carries the door, the pillow and the quilt.</summary>
/// <param name="Quilt">Of the door too.</param>
public sealed record BedPlan(string Name, Colour Quilt, params IReadOnlyList<BrickModel.Part> Parts) : IDesign
{
    /// <summary>What the animal thinks of.</summary>
    public Picture? Picture { get; init; }

    Sizing IDesign.Sizing => Sizing.Grid;

    /// <summary>The same, with a picture of itself.</summary>
    public BedPlan Photographed() => this with { Picture = new Portrait { Width = 512, Yaw = -8, Pitch = 6, Dress = PutUp }.Take() };

    public void Furnish(SceneObject thing)
    {
        var bed = thing.With<TimeForBedBuildBlueprint>();
        bed.referenceImage = Picture;
        bed.buildComponenets = [.. Parts.Select((part, i) =>
        {
            var brick = thing.Child(part.Shape.Name, Grid.At(part.X, part.Layer, 0));
            new BuildingBrick<TimeForBedBuildBrick>(part.Shape, part.Colour).Furnish(brick);
            var piece = brick.The<TimeForBedBuildBrick>();
            piece.highlightChoice = i;
            piece.part = part;
            return piece;
        })];

        var mattress = bed.buildComponenets[0].Object;
        var door = Show(mattress, "Door", BedParts.Door, BedParts.Hinge);
        var grip = door.With<BoxCollider>();
        grip.Centre = BedParts.DoorSize with { Z = 0 } / 2;
        grip.Size = BedParts.DoorSize + new Vector3(0, 0, .4f);
        grip.IsEnabled = false;
        bed.buildDoor = door.Transform;
        bed.openDoor = new(0, 140, 0);

        Show(mattress, "Pillow", BedParts.Pillow, BedParts.Top).Layer = NightView.WallLayer;
        Show(mattress, "Quilt", BedParts.Quilt, BedParts.Top).Layer = NightView.BedLayer;
        bed.doorPosition = mattress.Child("Sleeping place", BedParts.Top.Add(z: .7f), new(0, 180, 0)).Transform;
        bed.buildSnapPegs = [bed.doorPosition.With<BaseSnapPeg>()];
    }

    void PutUp(SceneObject stand)
    {
        foreach (var part in Parts) Show(stand, part.Shape.Name, part.Shape.Model, Grid.At(part.X, part.Layer, 0), part.Colour);
        Show(stand, "Door", BedParts.Door, BedParts.Hinge);
        Show(stand, "Pillow", BedParts.Pillow, BedParts.Top);
    }

    SceneObject Show(SceneObject on, string name, Model model, Vector3 at, Colour? colour = null)
    {
        var look = on.Child(name, at).With<ModelRenderer>();
        look.Model = model;
        look.Colour = colour ?? Quilt;
        return look.Object;
    }
}
