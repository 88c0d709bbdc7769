namespace Mobbi.Cars;

/// <summary>Ladder on a fire engine, with its 3D model and touch area.</summary>
static class LadderPart
{
    const float Length = 2.9f;

    /// <summary>Z coordinate of the middle of the ladder, relative to its hinge.</summary>
    const float CentreZ = 1.3f;

    const int RungCount = 7;
    const float RungSpacing = .42f;

    /// <summary>Distance from the ladder's centre line to each of its rails.</summary>
    const float RailOffset = .42f;

    static readonly Model ladderModel = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(Vector3.Zero, pitch: -TappableLadder.maxRotation);
        mesh.Paint = Palette.Milk;
        mesh.ForBothSides(RailOffset, x => mesh.AddBox(x, .1f, CentreZ, new(.14f, .2f, Length), edgeRadius: .05f, steps: 1));
        mesh.Paint = Palette.Honey;
        for (int i = 0; i < RungCount; i++)
        {
            float z = .1f + i * RungSpacing;
            mesh.AddTube(radius: .065f, segments: 6, new(-RailOffset, .1f, z), new(RailOffset, .1f, z));
        }
    });

    /// <summary>Adds a ladder to the top of a fire engine.</summary>
    /// <param name="hinge">Position of the hinge. The ladder extends backwards from there.</param>
    public static TappableLadder AddTo(SceneObject top, Vector3 hinge)
    {
        const float Flat = TappableLadder.maxRotation;
        var sceneObject = top.AddChild("Ladder hinge", hinge, new(0, 180, 0)).AddChild("Ladder", angles: new(Flat, 0, 0));
        sceneObject.Add<ModelRenderer>().Model = ladderModel;
        var box = sceneObject.AddChild("Touch", angles: new(-Flat, 0, 0)).Add<BoxCollider>();
        // The touch area is a little wider than the truck, whose collider would otherwise cover it.
        box.Size = new(CarBase.DeckWidth + .4f, .7f, Length);
        box.Centre = new(0, .15f, CentreZ);
        var input = sceneObject.Add<MobbiTouchInput>();
        return sceneObject.Add<TappableLadder>(ladder => ladder.touchInput = input);
    }
}
