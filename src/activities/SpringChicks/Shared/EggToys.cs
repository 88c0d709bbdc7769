namespace Mobbi.SpringToLife;

/// <summary>An egg in two halves, with a face on the upper one.</summary>
static class EggToys
{
    /// <summary>From the middle of an egg to its ends, and to its sides.⧉3</summary>
    public const float Height = 1;
    public const float Width = .88f;
    public const float ToothHeight = .1f;

    // An even number, half of them in front. The back is cut straight: it would look through the gaps.
    const int Teeth = 8;

    /// <summary>The lower half of a shell, with its teeth. It stands in the middle of the egg.</summary>
    public static Model Bottom(Colour shell, Colour spots) => Model.Create(mesh => AddHalfShell(mesh, shell, spots, isTop: false));

    /// <inheritdoc cref="Bottom"/>
    public static Model Top(Colour shell, Colour spots) => Model.Create(mesh =>
    {
        AddHalfShell(mesh, shell, spots, isTop: true);
        mesh.In(Palette.Night).Both(.27f, x => mesh.AddSphere(new(x, .3f, -.79f), new Vector3(.085f, .135f, .05f), 5));
        mesh.AddTube(.04f, 6,
            [.. Angle.DirectionsBetween(212, 328,
            7).Select(static direction => new Vector3(direction.X * .2f, .24f + direction.Y * .18f, -.86f))]);
        mesh.In(Palette.Blossom.Mix(shell, .25f)).Both(.5f, x => mesh.AddSphere(new(x, .14f, -.71f), new Vector3(.11f, .08f, .05f), 4));
    });

    /// <summary>Hangs both halves on an egg, and lets them fly when somebody hatches.</summary>
    public static EggShells WithShells(this SceneObject egg, Colour shell, Colour spots, Vector3 centre = default)
    {
        var top = Part("Upper shell", Top(shell, spots));
        var bottom = Part("Lower shell", Bottom(shell, spots));
        return egg.Add<EggShells>(it =>
        {
            it.eggTopRb = top;
            it.eggBottomRb = bottom;
        });

        PhysicsBody Part(string name, Model look) =>
            egg.AddPart(name, look, centre).Add<PhysicsBody>(static half => half.IsDynamic = false);
    }

    /// <summary>
    /// A bowl with a toothed rim; the teeth of one half fill the gaps of the other. At the back the rim has none, and may be higher.
    /// </summary>
    public static void AddHalfShell(MeshBuilder mesh, Colour shell, Colour spots, bool isTop, float back = ToothHeight)
    {
        const float Thickness = .07f;
        int steps = mesh.Steps(10, 6);
        int around = Teeth * 2 * mesh.Steps(2);
        mesh.In(shell.Shine(.55f));
        Skin(1, outward: 1);
        mesh.In(shell.Mix(Palette.Straw, .35f).Shine(.1f));
        Skin(1 - Thickness, outward: -1);
        mesh.In(spots.Shine(.5f));
        foreach (var (i, direction) in Angle.Directions(6, from: isTop ? 150 : 100).Index())
        {
            float up = (isTop ? .45f : -.42f) + .14f * (i % 2 == 0 ? 1 : -1);
            if (isTop && direction.Y < -.3f) continue;
            var position = Point(MathF.Atan2(direction.Y, direction.X), MathF.Asin(up), 1);
            mesh.Dot(position, position, .13f);
        }

        void Skin(float size, float outward)
        {
            var rows = new uint[steps + 1, around + 1];
            for (int i = 0; i <= steps; i++)
                for (int k = 0; k <= around; k++)
                {
                    float angle = k * MathF.Tau / around;
                    float tooth = MathF.Abs(2 * (angle * Teeth / MathF.Tau).Wrapped(1) - 1) * 2 - 1;
                    float edge = angle > MathF.PI ? ToothHeight * tooth : float.Lerp(ToothHeight, back, MathF.Sin(angle));
                    float end = isTop ? MathF.PI / 2 : -MathF.PI / 2;
                    float up = edge + (end - edge) * i / steps;
                    var position = Point(angle, up, size);
                    rows[i, k] =
                        mesh.Add(position,
                        outward * Vector3.Normalize(position / new Vector3(Width * Width, Height * Height, Width * Width)));
                }
            for (int i = 0; i < steps; i++)
                for (int k = 0; k < around; k++) mesh.AddQuad(rows[i, k], rows[i, k + 1], rows[i + 1, k + 1], rows[i + 1, k]);
        }
    }

    /// <summary>An egg without a crack.</summary>
    public static void AddWholeEgg(MeshBuilder mesh, Colour shell) => mesh.In(shell.Shine(.55f)).Revolve(40,
        Outline.SmoothOpen([.. Angle.DirectionsBetween(-90, 90, mesh.Steps(18, 8)).Select(static direction =>
            new Vector2(MathF.Max(direction.X, 0) * Width * (1 - .1f * direction.Y), Height * direction.Y))]));

    // Around, up from the middle in radians, and how much of the egg's size.
    static Vector3 Point(float angle, float up, float size)
    {
        var (sine, cosine) = MathF.SinCos(up);
        float width = Width * cosine * (1 - .1f * sine);
        return size * new Vector3(width * MathF.Cos(angle), Height * sine, width * MathF.Sin(angle));
    }
}
