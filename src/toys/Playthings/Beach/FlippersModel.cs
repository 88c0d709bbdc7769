namespace Toybox.Toys.Playthings;

/// <summary>Model of a pair of flippers.</summary>
static class FlippersModel
{
    /// <summary>Draws a pair of flippers.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour) => mesh.ForBothSides(.36f, x =>
    {
        using var _ = mesh.PushTransform(new Vector3(x, .09f, 0), pitch: 90, yaw: x * 14);
        mesh.SetPaint(colour).AddExtruded(
            mesh.RoundedOutline(.09f,
                new(-.15f, .5f), new(-.32f, -.62f), new(-.1f, -.56f), new(0, -.68f), new(.1f, -.56f), new(.32f, -.62f),
                new(.15f, .5f)),
            thickness: .1f, edgeRadius: .04f);
        mesh.SetPaint(colour.Mix(Palette.Night, .25f));
        foreach (float offsetX in stackalloc[] { -.13f, 0, .13f })
            using (mesh.PushTransform(new Vector3(offsetX, -.15f, -.06f), roll: offsetX * 45))
                mesh.AddBox(new(.04f, .72f, .06f), edgeRadius: .02f, steps: 1);
        mesh.AddSphere(new(0, .45f, -.06f), new Vector3(.17f, .3f, .16f), detail: 5);
    });
}
