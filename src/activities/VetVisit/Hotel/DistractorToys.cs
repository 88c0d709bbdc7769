namespace Mobbi.AtTheVet;

/// <summary>3D models of the distractors, which take the place of a pet in some boxes of the pet hotel.</summary>
static class DistractorToys
{
    /// <summary>3D model of a clock without hands, used as a distractor in the pet hotel. It faces along +z, like the pets.</summary>
    public static Toy Clock { get; } = HotelToys.CreateProp("Clock", static mesh =>
    {
        mesh.SetPaint(Palette.Lagoon)
            .AddRevolved(default, segments: 20, edgeRadius: .06f, new(0, 0), new(.6f, 0), new(.6f, .25f), new(0, .25f));
        using (mesh.PushTransform(0, 1.1f, 0, yaw: 180)) mesh.AddClockFace(Palette.Lagoon);
        mesh.SetPaint(Palette.Honey);
        mesh.ForBothSides(.6f, x => mesh.AddSphere(new(x, 1.95f, 0), radius: .25f, detail: 6));
    });

    public static Toy Pot { get; } = HotelToys.CreateProp("Pot", static mesh =>
    {
        mesh.SetPaint(Palette.Carrot)
            .AddRevolved(default, segments: 20, edgeRadius: .06f, new(0, 0), new(.45f, 0), new(.6f, .6f), new(0, .6f));
        mesh.SetPaint(Palette.Leaf).AddTube(radius: .07f, segments: 6, new(0, .6f, 0), new(0, 1.5f, 0));
    });

    public static Toy CreatePetals(Colour colour) => HotelToys.CreateProp("Petals", mesh =>
    {
        foreach (var direction in Angle.Directions(7))
            mesh.SetPaint(colour).AddSphere(new(direction.X * .5f, 0, direction.Y * .5f), new Vector3(.26f, .13f, .26f), detail: 6);
        mesh.SetPaint(Palette.Honey).AddSphere(default, new Vector3(.28f, .2f, .28f), detail: 6);
    });
}
