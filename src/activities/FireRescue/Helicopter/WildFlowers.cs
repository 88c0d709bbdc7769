namespace Mobbi.FireRescue;

/// <summary>Draws clusters of wild flowers along the edge of the fields.</summary>
static class WildFlowers
{
    public static void Draw(MeshBuilder mesh)
    {
        const int GroupCount = 34;
        Colour[] petals = [Palette.Poppy, Palette.Milk, Palette.Ocean, Palette.Milk];
        for (int group = 0; group < GroupCount; group++)
        {
            var position = GetGroupPosition(group);
            bool isInFrontOfHangar = position is { X: > -7 and < -3, Z: > 4.4f };
            if (!isInFrontOfHangar) DrawGroup(mesh, position, group, petals[group % petals.Length]);
        }
    }

    // Returns the position of a group of flowers. The groups are spread irregularly, but always in the same way.
    static Vector3 GetGroupPosition(int group) =>
        new((group * 17.3f % Land.PatternLength) - Land.PatternLength / 2, 0, 3.4f + group * 7.7f % 2.7f);

    static void DrawGroup(MeshBuilder mesh, Vector3 position, int group, Colour petals)
    {
        for (int i = 0; i < 5; i++)
        {
            var offset = Angle.Direction(i * 72 + group * 31) * (.16f + .05f * (i % 3));
            float height = .3f + .1f * ((i + group) % 3);
            Vector3 root = position + new Vector3(offset.X, -.02f, offset.Y);
            Vector3 top = position + new Vector3(offset.X * 1.6f, height, offset.Y * 1.6f);
            DrawFlower(mesh, root, top, petals);
        }
    }

    static void DrawFlower(MeshBuilder mesh, Vector3 root, Vector3 top, Colour petals)
    {
        mesh.Paint = Palette.Leaf.WithGloss(.2f);
        mesh.AddTube(radius: .025f, segments: 4, root, top);
        mesh.Paint = petals.WithGloss(.3f);
        mesh.AddSphere(top, new Vector3(.1f, .07f, .1f), detail: 3);
        mesh.Paint = Palette.Honey.WithGloss(.3f);
        mesh.AddSphere(top + new Vector3(0, .04f, -.05f), new Vector3(.04f, .04f, .04f), detail: 2);
    }
}
