namespace Mobbi.BeeKeeping;

/// <summary>Models of honeycombs and honey, and of the pictures on the cards.</summary>
static class CombToys
{
    /// <summary>Distance from the centre of a honeycomb cell to its corners, in toy units.</summary>
    public const float CellRadius = 1.9f;

    static readonly Colour dark = new(0x9A4E12);
    static readonly Colour wax = new(0xF2A52A);
    static readonly Colour shade = new(0x5A1E08);

    /// <summary>
    /// Returns the model of a wall of honeycomb cells that are filled with glowing honey. Cells near the centre are brighter, because the
    /// sun is behind the hive.
    /// </summary>
    /// <param name="cells">Centres of the cells, in toy units.</param>
    public static Toy CreateComb(IReadOnlyList<Vector2> cells) => new()
    {
        Name = "Comb",
        Model = Model.Create(mesh =>
        {
            Colour[] honey = [new(0xC4640A), new(0xB0520A), new(0xD67812), new(0xA64808), new(0xCC6E10)];
            foreach (var (i, position) in cells.Index())
            {
                using var _ = mesh.PushTransform(new Vector3(position, 0));
                mesh.SetPaint(wax.WithGloss(.5f)).AddExtruded(Hexagon(mesh, CellRadius * 1.03f), .3f, .1f,
                    Hexagon(mesh, CellRadius * .84f));
                using (mesh.PushTransform(0, 0, .6f))
                    mesh.SetPaint(dark.WithGloss(.3f)).AddExtruded(Hexagon(mesh, CellRadius), 1, 0, Hexagon(mesh, CellRadius * .88f));
                // Distance from the centre, from 0 to 1 at the edge.
                float edgeFactor = MathF.Min((position / new Vector2(15, 10)).LengthSquared(), 1);
                var colour = honey[(i * 7 + i / 5) % honey.Length].Mix(shade, .75f * edgeFactor);
                for (int ring = 0; ring < 3; ring++)
                    using (mesh.PushTransform(0, 0, 1.15f - ring * .03f))
                        mesh.SetPaint(colour.Mix(Palette.Honey, ring * (.22f - .14f * edgeFactor)).Unlit())
                            .AddExtruded(Hexagon(mesh, CellRadius * (.95f - ring * .22f)), .1f, 0);
            }
        }),
        CollisionShapes = [],
    };

    /// <summary>Returns the model of a drop of honey that hangs from the upper edge of the screen.</summary>
    public static Toy CreateDrip(float length) => new()
    {
        Name = "Honey",
        Model = Model.Create(mesh =>
        {
            mesh.SetPaint(new Colour(0xFFC22E).Unlit())
                .AddTube(9, t => .46f - .2f * t, new(0, 4, 0), new(0, -length * .5f, 0), new(0, -length, 0));
            mesh.AddSphere(new(0, -length - .1f, 0), new Vector3(.42f, .54f, .42f), detail: 8);
            mesh.SetPaint(Palette.Milk.WithGloss(.8f)).AddSphere(new(-.14f, -length, -.33f), new Vector3(.07f, .15f, .05f), detail: 4);
        }),
        CollisionShapes = [CollisionShape.Box(new(1, length + 1, 1), new(0, -length / 2, 0))],
    };

    /// <summary>Model of a piece of honeycomb with seven cells, for the picture on a card.</summary>
    public static readonly Model PieceOfComb = Model.Create(static mesh =>
    {
        foreach (var position in (Vector2[])[default, .. Angle.Directions(6).Select(static direction => direction * 1.73f)])
            using (mesh.PushTransform(new Vector3(position, 0)))
            {
                mesh.SetPaint(new Colour(0xC87818).WithGloss(.5f)).AddExtruded(Hexagon(mesh, 1), .5f, .08f, Hexagon(mesh, .78f));
                using (mesh.PushTransform(0, 0, .1f))
                    mesh.SetPaint(Palette.Honey.WithGloss(.8f)).AddExtruded(Hexagon(mesh, .85f), .2f, .04f);
            }
    });

    public static readonly Model RainCloud = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0x9DB4D8).WithGloss(.3f))
            .AddMetaballs([new(0, 1.9f, 0, 1), new(-1.1f, 1.6f, 0, .75f), new(1.1f, 1.6f, 0, .8f)], .15f, detail: 10);
        mesh.SetPaint(Palette.Ocean.Mix(Palette.Sky, .4f).WithGloss(.7f));
        foreach (var (x, y) in new[] { (-1.1f, .25f), (-.35f, -.25f), (.4f, .3f), (1.1f, -.15f) })
            mesh.AddTube(7, static t => .2f * (1 - .9f * t), new(x, y, 0), new(x + .14f, y + .62f, 0));
    });

    /// <summary>Returns the outline of a regular hexagon with rounded corners, one of which is at the top.</summary>
    public static Outline Hexagon(MeshBuilder mesh, float radius) =>
        mesh.RoundedOutline(radius * .14f, [.. Angle.Directions(6, from: 30).Select(direction => direction * radius)]);
}
