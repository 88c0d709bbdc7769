namespace Toybox.Toys.Animals;

/// <summary>Builds the nose and mouth of an animal model, and the slanted eyebrows of a sad one.</summary>
sealed class AnimalFace(AnimalHead head, Colour fur)
{
    static readonly Colour ink = new(0x3A2A2C);

    readonly AnimalSkull skull = AnimalSkull.Create(head);

    public Model CreateModel() => Model.Create(mesh =>
    {
        using var _ = mesh.PushTransform(Vector3.Zero, scale: head.Size);
        DrawNose(mesh);
        if (head.HasTeeth && mesh.Level < DetailLevel.Far) DrawTeeth(mesh);
        if (head.SmileWidth > 0) DrawMouth(mesh);
        if (head.IsSad) DrawSadEyebrows(mesh);
    });

    void DrawNose(MeshBuilder mesh)
    {
        float width = MathF.Max(head.SnoutSize.X, .4f);
        mesh.Paint = head.NoseColour.WithGloss(.8f);
        if (head.Nose == Nose.Round)
            mesh.AddSphere(skull.FindPointOnSnout(new(0, .46f, 1)), new Vector3(.4f, .29f, .24f) * width, detail: 3);
        else if (head.Nose == Nose.Holes && mesh.Level < DetailLevel.Far)
            mesh.ForBothSides(.42f, x => DrawNostril(mesh, x, width));
    }

    void DrawNostril(MeshBuilder mesh, float x, float noseWidth) =>
        mesh.AddSphere(skull.FindPointOnSnout(new(x, .2f, 1)), new Vector3(.15f, .21f, .1f) * noseWidth, detail: 2);

    void DrawTeeth(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk.WithGloss(.6f);
        foreach (float x in stackalloc[] { -.085f, .085f })
            using (mesh.PushTransform(skull.FindPointOnSnout(new(0, -.6f, 1)) + new Vector3(x, -.09f, -.03f)))
                mesh.AddBox(new(.155f, .24f, .09f), edgeRadius: .045f);
    }

    void DrawMouth(MeshBuilder mesh)
    {
        mesh.Paint = GetLipColour();
        mesh.AddTube(radius: .046f, segments: 5, [.. Enumerable.Range(-2, 5).Select(FindMouthPoint)]);
    }

    // Returns a point on the line of the mouth by its index. Point 0 is the middle of the mouth.
    Vector3 FindMouthPoint(int i)
    {
        float height = head.IsSad ? -.24f - .09f * i * i : -.46f + .09f * i * i;
        return skull.FindPointOnSnout(new(i * .44f * head.SmileWidth, height, 1));
    }

    // Returns the colour of the lips. On dark fur, they are lighter than the fur.
    Colour GetLipColour() =>
        IsDark(head.MuzzleColour ?? fur) ? head.NoseColour.Mix(Palette.Milk, .35f) : head.NoseColour.Mix(ink, .6f);

    void DrawSadEyebrows(MeshBuilder mesh)
    {
        mesh.Paint = IsDark(fur) ? Palette.Milk.Mix(fur, .4f) : fur.Mix(ink, .7f);
        foreach (float side in stackalloc[] { -1, 1 })
            mesh.AddTube(radius: .055f, segments: 5, [.. Enumerable.Range(0, 4).Select(i => FindEyebrowPoint(side, i))]);
    }

    // Returns a point on an eyebrow by its index. The eyebrow rises towards the nose, where point 0 is.
    Vector3 FindEyebrowPoint(float side, int i)
    {
        float curve = .015f * i * i;
        float slope = .05f * i;
        float height = head.EyeDirection.Y + .52f - curve - slope;
        float distanceFromNose = .55f + .27f * i;
        Vector3 direction = new(side * head.EyeDirection.X * distanceFromNose, height, head.EyeDirection.Z);
        return skull.Shape.FindSurfacePoint(head.EyeOrigin, direction);
    }

    static bool IsDark(Colour colour) => Vector3.Dot(colour.LinearRgb, new(.21f, .72f, .07f)) < .12f;
}
