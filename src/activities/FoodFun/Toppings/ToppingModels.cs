using static Mobbi.FoodFun.ToppingData;

namespace Mobbi.FoodFun;

/// <summary>
/// Models of the pizza and its toppings. They lie in the x-y plane, and face the viewer along the z axis. The types of toppings have
/// different outlines.
/// </summary>
static class ToppingModels
{
    public const float PizzaRadius = 6.15f;

    static readonly Colour crust = new(0xE8A048);
    static readonly Colour rim = new(0xB8843C);
    static readonly Colour pink = new(0xF8A0A8);
    static readonly Colour gill = new(0xB89070);
    static readonly Colour burnt = new(0x98582C);
    static readonly Colour print = new(0xEBC95C);

    /// <summary>Model of a pizza without toppings. Its surface is at z = 0.</summary>
    public static readonly Model Pizza = Model.Create(static mesh =>
    {
        using (mesh.PushTransform(0, 0, .1f)) mesh.SetPaint(crust.WithGloss(.2f)).AddUprightRing(PizzaRadius - .36f, .38f, segments: 64);
        using (mesh.PushTransform(0, 0, .2f))
            mesh.SetPaint(Palette.Poppy.WithGloss(.4f)).AddExtruded(Outline.Circle(default, PizzaRadius - .4f, 48), .2f, .04f);
        using (mesh.PushTransform(0, 0, .1f))
            mesh.SetPaint(new Colour(0xFFEFA8).WithGloss(.15f))
                .AddExtruded(FoodModels.CreateScallopedCircle(mesh, PizzaRadius - .95f, 13, .13f), .2f, .08f);
        for (int i = 0; i < 46; i++)
        {
            // Bubbles and herbs, which are evenly distributed in a spiral. They are flatter than the outlines of the slots.
            bool isHerb = i % 2 == 0;
            mesh.SetPaint((isHerb ? Palette.Lime.Mix(Palette.Leaf, .4f) : new Colour(0xFCDC84)).WithGloss(.1f));
            using (mesh.PushTransform(new(Angle.Direction(i * 137.5f) * (.72f * MathF.Sqrt(i + 1)), 0), roll: i * 50))
                mesh.AddSphere(default, isHerb
                    ? new Vector3(.1f, .04f, .012f) : new Vector3(.2f + i % 5 * .04f, .17f + i % 3 * .04f, .012f), detail: 3);
        }
        mesh.SetPaint(crust.Mix(Palette.Cocoa, .3f).WithGloss(.1f));
        foreach (var (i, direction) in Angle.Directions(17).Index())
            using (mesh.PushTransform(new(direction * (PizzaRadius - .36f + (i % 3 - 1) * .07f), -.24f), roll: i * 360f / 17))
                mesh.AddSphere(default, new Vector3(.1f, .16f + i % 3 * .06f, .05f), detail: 2);
    });

    /// <summary>Model of a wooden board below the pizza, with a handle at the lower left. Its top is at z = 0.</summary>
    public static readonly Model Peel = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(new Vector3(0, 0, .1f), roll: 148);
        var disc = Angle.DirectionsBetween(8, 352, 48).Select(static direction => direction * (PizzaRadius + .35f));
        Outline outline = mesh.RoundedOutline(.3f, [.. disc, new(9.4f, -.75f), new(9.9f, 0), new(9.4f, .75f)]);
        mesh.SetPaint(new Colour(0xD8A468).WithGloss(.2f)).AddExtruded(outline, .2f, .08f, Outline.Circle(new(9, 0), .26f, 12));
        using (mesh.PushTransform(0, 0, -.08f)) mesh.SetPaint(burnt.WithGloss(.3f)).AddUprightRing(PizzaRadius + .2f, .17f, segments: 64);
        mesh.SetPaint(new Colour(0xBC8450).WithGloss(.1f));
        for (int line = -7; line <= 7; line++)
        {
            float y = line * .78f + .16f * MathF.Sin(line * 2.3f);
            float half = MathF.Sqrt(PizzaRadius * PizzaRadius - y * y) - .15f;
            mesh.AddTube(line % 3 == 0 ? .06f : .035f, 4, [.. Enumerable.Range(-6, 13).Select(step =>
                new Vector3(half * step / 6, y + .13f * MathF.Sin(half * step / 6 + line * .7f), -.09f))]);
        }
    });

    /// <summary>Model of a smiling face that is burnt into the board, and is visible when the pizza has been eaten.</summary>
    public static readonly Model Brand = Model.Create(static mesh =>
    {
        void Bow(float x, float y, float radius, float from, float to)
        {
            var directions = Angle.DirectionsBetween(from, to, 12);
            mesh.AddTube(.15f, 6, [.. directions.Select(direction => new Vector3(direction * radius + new Vector2(x, y), 0))]);
        }
        mesh.SetPaint(burnt.Mix(Palette.Night, .3f).WithGloss(0)).ForBothSides(1.7f, x => Bow(x, 1.1f, .75f, 15, 165));
        Bow(0, .3f, 2.4f, 205, 335);
        mesh.SetPaint(Palette.Blossom.Mix(Palette.Poppy, .3f).WithGloss(0));
        mesh.ForBothSides(3.3f, x => mesh.AddSphere(new(x, -.1f, 0), new Vector3(.7f, .5f, .08f), detail: 5));
        mesh.SetPaint(Palette.Poppy.WithGloss(.3f)).AddSphere(new(1, -2.3f, 0), new Vector3(.55f, .6f, .1f), detail: 5);
    });

    /// <summary>Model of a long platter with a painted rim, on which the toppings lie.</summary>
    public static readonly Model Panel = Model.Create(static mesh =>
    {
        static Vector2 Rim(Vector2 direction, float inset) =>
            Vector2.SquareRoot(Vector2.Abs(direction)) * Vector2.CopySign(new(2.9f - inset, 6.3f - inset), direction);
        static Outline Oval(float inset) =>
            Outline.SmoothClosed([.. Angle.Directions(72, from: 2.5f).Select(direction => Rim(direction, inset))]);
        using (mesh.PushTransform(0, 0, .15f))
            mesh.SetPaint(Palette.Ocean.Mix(Palette.Sky, .3f)).AddExtruded(Oval(0), .7f, .2f, Oval(.55f));
        using (mesh.PushTransform(0, 0, .2f))
            mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .55f).WithGloss(.2f)).AddExtruded(Oval(.4f), .2f, .04f);
        mesh.SetPaint(Palette.Milk);
        var lastDot = Vector2.Zero;
        foreach (var position in Angle.Directions(2000).Select(static direction => Rim(direction, .28f)))
        {
            if (Vector2.Distance(position, lastDot) <= .95f) continue;
            lastDot = position;
            mesh.AddSphere(new(position, -.2f), new Vector3(.12f, .12f, .03f), detail: 3);
        }
    });

    /// <summary>Mask of a bite, with tooth marks along its edge. Its radius is about one unit.</summary>
    public static readonly Model Bite = Model.Create(static mesh => mesh.AddExtruded(mesh.RoundedOutline(.005f,
        [.. Angle.Directions(96).Select(static (direction, i) => direction * (.92f + .1f * MathF.Abs(MathF.Sin(i * MathF.PI / 6))))]),
        .02f, .005f));

    /// <summary>Creates an empty slot for a type of topping: a flat picture with a border that is tinted by the renderer.</summary>
    public static Model Slot(ToppingType kind) => Model.Create(mesh =>
    {
        mesh.SetPaint(rim.WithGloss(0)).AddExtruded(Silhouette(mesh, kind, 1.05f), .04f, .015f);
        using (mesh.PushTransform(0, 0, -.02f))
            mesh.SetPaint(Paint.Tinted.WithGloss(0)).AddExtruded(Silhouette(mesh, kind, 1), .04f, .015f);
        using (mesh.PushTransform(0, 0, -.04f)) mesh.SetPaint(print.WithGloss(0)).AddExtruded(Silhouette(mesh, kind, .8f), .04f, .015f);
        using (mesh.PushTransform(0, 0, -.06f)) AddDetails(mesh.SetPaint(rim.WithGloss(0)), kind);
    });

    /// <summary>Creates the model of a topping.</summary>
    public static Model Piece(ToppingType kind) => Model.Create(mesh =>
    {
        var (skin, flesh, marks) = kind switch
        {
            ToppingType.Basil => (Palette.Leaf, Palette.Leaf.Mix(Palette.Lime, .45f), Palette.Pine),
            ToppingType.Ham => (new Colour(0xE87888), pink, Palette.Milk),
            ToppingType.Mushroom => (gill, new Colour(0xF4E4D0), gill),
            ToppingType.Olive => (Palette.Night, Palette.Night.Mix(Palette.Plum, .5f), Palette.Carrot),
            ToppingType.Pepperoni => (Palette.Berry, new Colour(0xC03C40), pink),
            ToppingType.Pineapple => (Palette.Carrot.Mix(Palette.Cocoa, .35f), new Colour(0xFFAC10), Palette.Milk),
            _ => (new Colour(0xE02818), new Colour(0xFF6840), Palette.Honey),
        };
        mesh.SetPaint(skin.WithGloss(.6f)).AddExtruded(Silhouette(mesh, kind, 1), .24f, .1f);
        using (mesh.PushTransform(0, 0, -.09f)) mesh.SetPaint(flesh.WithGloss(.6f)).AddExtruded(Silhouette(mesh, kind, .85f), .14f, .06f);
        using (mesh.PushTransform(0, 0, -.16f)) AddDetails(mesh.SetPaint(marks), kind);
    });

    static Outline Silhouette(MeshBuilder mesh, ToppingType kind, float size)
    {
        IEnumerable<Vector2> Bow(float from, float to, float x, float y, float rise = 0) =>
            Angle.DirectionsBetween(from, to, 14).Select(direction => direction * new Vector2(x, y) + new Vector2(0, rise));
        IEnumerable<Vector2> corners = kind switch
        {
            ToppingType.Basil =>
                [.. Bow(38, 142, 1.2f, 1.45f, rise: -.9f).SkipLast(1), .. Bow(218, 322, 1.2f, 1.45f, rise: .9f).SkipLast(1)],
            ToppingType.Ham => [new(-.66f, -.66f), new(0, -.58f), new(.66f, -.66f), new(.58f, 0), new(.66f, .66f), new(0, .58f),
                new(-.66f, .66f), new(-.58f, 0)],
            ToppingType.Mushroom =>
                [new(-.34f, -.82f), new(.34f, -.82f), new(.26f, -.12f), .. Bow(-6, 186, .88f, .88f, rise: -.03f), new(-.26f, -.12f)],
            ToppingType.Olive => Bow(0, 336, .8f, .56f),
            ToppingType.Pepperoni => Angle.Directions(24).Select(static direction => direction * .86f),
            ToppingType.Pineapple => [new(0, -.92f), .. Bow(63, 117, 1.6f, 1.6f, rise: -.88f)],
            _ => Bow(0, 180, .86f, .98f, rise: -.38f),
        };
        return mesh.RoundedOutline(.12f, [.. corners.Select(corner => corner * size)]);
    }

    /// <summary>Adds the details of a topping, such as veins, seeds and spots. They are also visible in the empty slot.</summary>
    static void AddDetails(MeshBuilder mesh, ToppingType kind)
    {
        void Line(float x1, float y1, float x2, float y2) => mesh.AddTube(.035f, 5, new(x1, y1, 0), new(x2, y2, 0));
        void Spot(float x, float y, float width, float height) => mesh.AddSphere(new(x, y, 0), new Vector3(width, height, .04f), detail: 4);
        switch (kind)
        {
            case ToppingType.Basil:
                Line(-.68f, 0, .6f, 0);
                foreach (float x in new[] { -.4f, 0 }) mesh.ForBothSides(.26f, y => Line(x, 0, x + .3f, y));
                break;
            case ToppingType.Ham:
                Line(-.38f, -.05f, .05f, .38f);
                Line(-.25f, -.36f, .36f, .25f);
                break;
            case ToppingType.Mushroom:
                mesh.ForBothSides(.44f, x => Spot(x, .14f, .19f, .11f));
                break;
            case ToppingType.Olive:
                Spot(0, 0, .3f, .21f);
                break;
            case ToppingType.Pepperoni:
                foreach (var (i, direction) in Angle.Directions(5).Index())
                    Spot(direction.X * .44f, direction.Y * .44f, .09f + i % 2 * .04f, .09f + i % 2 * .04f);
                Spot(0, 0, .1f, .1f);
                break;
            case ToppingType.Pineapple:
                foreach (float x in new[] { -.3f, 0, .3f }) Line(x * .4f, -.12f, x, .42f);
                break;
            default:
                foreach (var direction in Angle.DirectionsBetween(25, 155, 3))
                    Spot(direction.X * .42f, direction.Y * .48f - .24f, .08f, .12f);
                break;
        }
    }
}
