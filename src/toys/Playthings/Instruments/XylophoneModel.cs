namespace Toybox.Toys.Playthings;

/// <summary>Model of a xylophone with eight coloured bars and a beater.</summary>
static class XylophoneModel
{
    /// <summary>Draws a xylophone with eight coloured bars and a beater.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(0, .14f, 0), pitch: 90))
            mesh.SetPaint(Materials.VarnishedPine).AddExtruded(
                mesh.RoundedOutline(.1f, new(-1.2f, -.55f), new(1.2f, -.3f), new(1.2f, .3f), new(-1.2f, .55f)),
                thickness: .2f, edgeRadius: .07f,
                mesh.RoundedOutline(.08f, new(-1, -.28f), new(1, -.1f), new(1, .1f), new(-1, .28f)));
        for (int i = 0; i < 8; i++)
        {
            float x = -1 + i * .285f;
            float depth = 1.6f - i * .1f;
            mesh.SetPaint(ColourSequences.Notes[i]).AddBox(x, .32f, 0, new(.235f, .12f, depth), edgeRadius: .05f);
            mesh.SetPaint(Palette.Milk);
            foreach (float z in stackalloc[] { -1f, 1f })
                mesh.AddSphere(new(x, .385f, z * depth * .38f), new Vector3(.04f, .025f, .04f), detail: 3);
        }
        DrumModel.DrawStick(mesh, new(.95f, .48f, -.75f), new(-.1f, .46f, -.28f), Palette.Poppy);
    }
}
