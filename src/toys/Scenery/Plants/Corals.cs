namespace Toybox.Toys.Scenery;

/// <summary>Models of corals and sea grass.</summary>
public static class Corals
{
    /// <summary>Adds a branching coral with round ends to the mesh.</summary>
    public static void AddBranchCoral(this MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour.WithGloss(.6f);
        AddBranch(new(0, .1f, 0), lean: 4, angle: 0, length: 1, thickness: .24f, forks: 2);
        AddBranch(new(.2f, .08f, 0), lean: -38, angle: 10, length: .8f, thickness: .2f, forks: 1);
        AddBranch(new(-.2f, .08f, 0), lean: 42, angle: -10, length: .75f, thickness: .2f, forks: 1);

        void AddBranch(Vector3 from, float lean, float angle, float length, float thickness, int forks)
        {
            var direction = Vector3.Transform(Vector3.UnitY, Angle.Euler(0, angle, lean));
            var end = from + direction * length;
            mesh.AddTube(mesh.Level == DetailLevel.Near ? 9 : 7, t => thickness * (1 - .15f * t), from,
                Vector3.Lerp(from, end, .5f) + new Vector3(0, .05f, 0), end);
            if (forks == 0) return;
            AddBranch(Vector3.Lerp(from, end, .78f), lean - 34, angle + 20, length * .72f, thickness * .8f, forks - 1);
            AddBranch(Vector3.Lerp(from, end, .88f), lean + 30, angle - 25, length * .75f, thickness * .8f, forks - 1);
        }
    }

    /// <summary>Adds a coral of round tubes with different heights to the mesh.</summary>
    public static void AddTubeCoral(this MeshBuilder mesh, Colour colour)
    {
        const float MaxHeight = 1.7f;
        (float X, float Z, float Height, float Size)[] tubes =
        [
            (0f, .15f, MaxHeight, .34f),
            (-.55f, 0f, 1.25f, .3f),
            (.55f, -.05f, 1.05f, .3f),
            (-.2f, -.45f, .8f, .26f),
            (.35f, -.5f, .6f, .24f),
        ];
        foreach (var (x, z, height, size) in tubes)
            using (mesh.PushTransform(x, 0, z))
            {
                mesh.Paint = colour.Mix(Palette.Milk, (MaxHeight - height) * .2f).WithGloss(.6f);
                Vector2[] outside = [new(size * .8f, 0), new(size, height)];
                Vector2[] inside = [new(size * .66f, height), new(size * .6f, height - .25f), new(0, height - .3f)];
                mesh.AddRevolved(segments: 16, edgeRadius: .08f, [.. outside, .. inside]);
            }
    }

    /// <summary>Adds long blades of sea grass to the mesh.</summary>
    public static void AddSeaGrass(this MeshBuilder mesh, Colour colour, int blades = 7, float height = 2.6f)
    {
        for (int i = 0; i < blades; i++)
        {
            float x = (i - (blades - 1) / 2f) * .2f;
            float z = i % 2 * .5f;
            float bladeHeight = height * (.6f + .4f * MathF.Sin(i * 2.1f + 1) * .5f + .2f);
            float bend = .2f + .08f * MathF.Sin(i * 1.7f);
            mesh.Paint = colour.Mix(Palette.Lime, i % 3 * .22f).WithGloss(.5f);
            using (mesh.PushScale(z: .45f))
                mesh.AddTube(segments: 7, t => .05f + .1f * MathF.Sin(.6f + 2.3f * t), new(x, -.05f, z),
                    new(x + bend, bladeHeight * .33f, z), new(x - bend, bladeHeight * .66f, z), new(x + bend * 1.6f, bladeHeight, z));
        }
    }
}
