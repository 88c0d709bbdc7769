namespace Toybox.Toys.Playthings;

/// <summary>3D model of a pair of flippers.</summary>
static class FlippersModel
{
    /// <summary>Draws two flippers that lie on the ground, with their blades towards the camera.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour) => mesh.ForBothSides(.36f, x =>
    {
        using var _ = mesh.PushTransform(new Vector3(x, .09f, 0), pitch: 90, yaw: x * 14);
        DrawBlade(mesh.SetPaint(colour));
        DrawRibsAndFootPocket(mesh.SetPaint(colour.Mix(Palette.Night, .25f)));
    });

    static void DrawBlade(MeshBuilder mesh)
    {
        var outline = mesh.RoundedOutline(radius: .09f,
            new(-.15f, .5f), new(-.32f, -.62f), new(-.1f, -.56f), new(0, -.68f), new(.1f, -.56f), new(.32f, -.62f), new(.15f, .5f));
        mesh.AddExtruded(outline, thickness: .1f, edgeRadius: .04f);
    }

    static void DrawRibsAndFootPocket(MeshBuilder mesh)
    {
        float[] ribPositions = [-.13f, 0, .13f];
        foreach (float x in ribPositions)
            using (mesh.PushTransform(new Vector3(x, -.15f, -.06f), roll: x * 45))
                mesh.AddBox(new(.04f, .72f, .06f), edgeRadius: .02f, steps: 1);
        mesh.AddSphere(new(0, .45f, -.06f), radii: new(.17f, .3f, .16f), detail: 5);
    }
}
