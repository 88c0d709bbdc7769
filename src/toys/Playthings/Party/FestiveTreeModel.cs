namespace Toybox.Toys.Playthings;

/// <summary>Model of a fir tree with baubles and lights, and with a star at the top.</summary>
static class FestiveTreeModel
{
    /// <summary>Draws a fir tree with baubles and lights, and with a star at the top.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        const int RingCount = 4, BeadCount = 30;
        const float BeadsPerRing = (float)BeadCount / RingCount;
        mesh.AddRingTree(Palette.Pine, Palette.Leaf, RingCount);
        for (int i = 0; i < BeadCount; i++)
        {
            bool isBauble = i % 2 == 0;
            if (isBauble) DrawBead(i, ColourSequences.Party[i / 2 % ColourSequences.Party.Length], radius: .16f);
            else DrawBead(i, Palette.Honey.WithGlow(1), radius: .08f);
        }
        mesh.SetPaint(Palette.Honey.WithGlow(.7f))
            .AddExtruded(new(0, 4.35f, 0), Symbols.CreateStar(mesh, radius: .42f), thickness: .18f, edgeRadius: .07f);

        void DrawBead(int i, Paint paint, float radius) =>
            mesh.SetPaint(paint).AddSphere(GetBeadPosition(i), radius, mesh.Level == DetailLevel.Near ? 4 : 2);

        // Returns the position of a bauble or light on the visible, sloping part of a ring of branches.
        static Vector3 GetBeadPosition(int i)
        {
            int ring = (int)(i / BeadsPerRing);
            float ringRadius = 1.45f - .2625f * ring;
            float ringHeight = .92f - .06f * ring;
            float ringBottom = .8f + .88f * ring - .03f * ring * (ring - 1);
            float relativeHeight = .32f + .36f * (i % BeadsPerRing) / BeadsPerRing;
            float radius = ringRadius * (1 - .38f * relativeHeight);
            var direction = Angle.Direction(i * 52);
            return direction.AtRadius(radius, ringBottom + ringHeight * relativeHeight);
        }
    }
}
