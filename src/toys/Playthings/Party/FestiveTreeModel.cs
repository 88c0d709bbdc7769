namespace Toybox.Toys.Playthings;

/// <summary>3D model of a fir tree decorated with baubles and lights, with a star at the top.</summary>
static class FestiveTreeModel
{
    const int RingCount = 4;
    const int BaubleCount = 15;

    /// <summary>Number of decorations on the tree. Baubles and lights alternate.</summary>
    const int DecorationCount = 2 * BaubleCount;

    /// <summary>Angle around the trunk between successive decorations, in degrees.</summary>
    const float DecorationAngle = 52;

    /// <summary>Draws a fir tree decorated with baubles and lights, with a star at the top.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        mesh.AddRingTree(Palette.Pine, Palette.Leaf, RingCount);
        DrawDecorations(mesh);
        DrawStar(mesh);
    }

    static void DrawDecorations(MeshBuilder mesh)
    {
        for (int i = 0; i < BaubleCount; i++)
        {
            DrawBall(mesh.SetPaint(ColourSequences.Party[i % ColourSequences.Party.Length]), GetPosition(2 * i), radius: .16f);
            DrawBall(mesh.SetPaint(Palette.Honey.WithGlow(1)), GetPosition(2 * i + 1), radius: .08f);
        }
    }

    /// <summary>
    /// Returns the position of a decoration. The decorations spiral up the tree, from the lowest ring of branches to the highest.
    /// </summary>
    static Vector3 GetPosition(int index)
    {
        const float DecorationsPerRing = (float)DecorationCount / RingCount;
        var ring = GetRing((int)(index / DecorationsPerRing));
        float relativeHeight = .32f + .36f * (index % DecorationsPerRing) / DecorationsPerRing;
        return ring.GetSurfacePoint(Angle.Direction(index * DecorationAngle), relativeHeight);
    }

    /// <summary>Returns a ring of the tree's branches, as drawn by <see cref="Trees.AddRingTree"/>.</summary>
    static TreeRing GetRing(int index) =>
        new(Bottom: .8f + .88f * index - .03f * index * (index - 1), Radius: 1.45f - .2625f * index, Thickness: .92f - .06f * index);

    static void DrawBall(MeshBuilder mesh, Vector3 position, float radius) =>
        mesh.AddSphere(position, radius, mesh.Level == DetailLevel.Near ? 4 : 2);

    static void DrawStar(MeshBuilder mesh) => mesh.SetPaint(Palette.Honey.WithGlow(.7f))
        .AddExtruded(new(0, 4.35f, 0), Symbols.CreateStar(mesh, radius: .42f), thickness: .18f, edgeRadius: .07f);
}
