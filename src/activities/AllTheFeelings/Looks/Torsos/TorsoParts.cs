namespace Mobbi.FeelingGood;

/// <summary>Draws parts shared by several torso models: a chest and arms.</summary>
static class TorsoParts
{
    public static void AddChest(MeshBuilder mesh, Colour colour) =>
        mesh.SetPaint(colour.WithGloss(.2f)).AddStandingBox(0, 0, 0, new(1.4f, 1.08f, .82f), edgeRadius: .2f);

    public static void AddArms(MeshBuilder mesh, Colour sleeve, Colour hand, Vector3 elbow, Vector3 wrist, float thickness = .17f)
    {
        mesh.SetPaint(sleeve.WithGloss(.2f));
        mesh.ForBothSides(1,
            side => mesh.AddTube(thickness, segments: 11, new(.6f * side, .84f, 0), Mirror(elbow, side), Mirror(wrist, side)));
        mesh.SetPaint(hand.WithGloss(.3f));
        var palm = wrist + .3f * Vector3.Normalize(wrist - elbow) * thickness;
        mesh.ForBothSides(1, side => mesh.AddSphere(Mirror(palm, side), thickness * 1.3f, detail: 8));

        static Vector3 Mirror(Vector3 point, float side) => point with { X = point.X * side };
    }
}
