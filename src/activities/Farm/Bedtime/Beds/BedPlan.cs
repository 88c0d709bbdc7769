namespace Mobbi.Farm;

/// <summary>
/// Building plan for an animal's bed, with a list of its bricks. The first brick is the mattress, which also holds the door, the pillow and
/// the quilt.
/// </summary>
/// <param name="Quilt">Colour of the quilt and the door.</param>
public sealed record BedPlan(string Name, Colour Quilt, params IReadOnlyList<BrickModel.Part> Parts) : IPrefab
{
    /// <summary>
    /// Picture of the finished bed for the animal's thought bubble. Null unless the plan was created with <see cref="WithPicture"/>.
    /// </summary>
    public Texture? Picture { get; init; }

    Sizing IPrefab.Sizing => Sizing.Grid;

    /// <summary>Returns a copy of the building plan with a rendered picture of the finished bed.</summary>
    public BedPlan WithPicture() =>
        this with { Picture = new Portrait { Width = 512, Yaw = -8, Pitch = 6, Customise = AddModels }.CreateTexture() };

    public void Build(SceneObject sceneObject)
    {
        var bed = sceneObject.Add<TimeForBedBuildBlueprint>();
        bed.referenceImage = Picture;
        bed.buildComponenets = [.. Parts.Select((part, i) => AddBrick(sceneObject, part, i))];

        var mattress = bed.buildComponenets[0].Object;
        AddDoor(bed, mattress);
        AddBedding(mattress);
        AddSleepingPlace(bed, mattress);
    }

    static TimeForBedBuildBrick AddBrick(SceneObject bed, BrickModel.Part part, int index)
    {
        var brickObject = bed.AddChild(part.Shape.Name, GetPosition(part));
        new BuildingBrick<TimeForBedBuildBrick>(part.Shape, part.Colour).Build(brickObject);
        var brick = brickObject.Require<TimeForBedBuildBrick>();
        brick.highlightChoice = index;
        brick.part = part;
        return brick;
    }

    void AddDoor(TimeForBedBuildBlueprint bed, SceneObject mattress)
    {
        var door = AddPart(mattress, "Door", BedParts.Door, BedParts.Hinge);
        var grip = door.Add<BoxCollider>();
        grip.Centre = BedParts.DoorSize with { Z = 0 } / 2;
        grip.Size = BedParts.DoorSize + new Vector3(0, 0, .4f);
        grip.IsEnabled = false;
        bed.buildDoor = door.Transform;
        bed.openDoor = new(0, 140, 0);
    }

    void AddBedding(SceneObject mattress)
    {
        AddPart(mattress, "Pillow", BedParts.Pillow, BedParts.Top).Layer = NightView.EmptyBedLayer;
        AddPart(mattress, "Quilt", BedParts.Quilt, BedParts.Top).Layer = NightView.OccupiedBedLayer;
    }

    static void AddSleepingPlace(TimeForBedBuildBlueprint bed, SceneObject mattress)
    {
        bed.doorPosition = mattress.AddChild("Sleeping position", BedParts.Top.Add(z: .7f), new(0, 180, 0)).Transform;
        bed.buildSnapPegs = [bed.doorPosition.Add<BaseSnapPeg>()];
    }

    /// <summary>Adds the models of the finished bed, without their gameplay components, to render its picture.</summary>
    void AddModels(SceneObject stand)
    {
        foreach (var part in Parts) AddPart(stand, part.Shape.Name, part.Shape.Model, GetPosition(part), part.Colour);
        AddPart(stand, "Door", BedParts.Door, BedParts.Hinge);
        AddPart(stand, "Pillow", BedParts.Pillow, BedParts.Top);
    }

    static Vector3 GetPosition(BrickModel.Part part) => Grid.GetPosition(part.X, part.Layer, 0);

    SceneObject AddPart(SceneObject parent, string name, Model model, Vector3 position, Colour? colour = null)
    {
        var renderer = parent.AddChild(name, position).Add<ModelRenderer>();
        renderer.Model = model;
        renderer.Colour = colour ?? Quilt;
        return renderer.Object;
    }
}
