namespace Toybox.Toys.Furniture;

/// <summary>Model of an alarm clock.</summary>
static class AlarmClockModel
{
    /// <summary>Adds an alarm clock with two bells to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.ForBothSides(.42f, DrawLegAndBell);
        mesh.SetPaint(Palette.Milk).AddPole(radius: .05f, bottom: 1.35f, top: 1.62f, segments: 7);
        mesh.AddSphere(new(0, 1.64f, 0), radius: .1f, detail: 4);
        using var _ = mesh.PushTransform(0, .78f, .25f);
        mesh.SetPaint(colour).AddUprightDisc(radius: .72f, thickness: .5f, edgeRadius: .14f, segments: 32);
        using (mesh.PushTransform(0, 0, -.46f)) ClockFace.Draw(mesh, radius: .56f, dialRadius: .44f, segments: 28, dialZ: -.09f);
        DrawHand(z: -.57f, angle: 62, width: .08f, bottom: -.03f, top: .25f, Palette.Poppy);
        DrawHand(z: -.59f, angle: -58, width: .06f, bottom: -.04f, top: .36f, Palette.Night);

        void DrawLegAndBell(float x)
        {
            mesh.SetPaint(Palette.Night).AddTube(radius: .08f, segments: 7, new(x * .8f, .35f, 0), new(x * 1.1f, .08f, 0));
            using (mesh.PushTransform(new Vector3(x, 1.32f, 0), roll: x * -70))
                mesh.SetPaint(Palette.Honey)
                    .AddRevolved(segments: 20, Outline.SmoothOpen(new(.34f, 0), new(.3f, .2f), new(.15f, .3f), new(0, .32f)));
        }

        void DrawHand(float z, float angle, float width, float bottom, float top, Colour hand)
        {
            using (mesh.PushTransform(new Vector3(0, 0, z), roll: angle))
                mesh.SetPaint(hand).AddBox(0, (bottom + top) / 2, 0, new(width, top - bottom, .04f), edgeRadius: .02f, steps: 1);
        }
    }
}
