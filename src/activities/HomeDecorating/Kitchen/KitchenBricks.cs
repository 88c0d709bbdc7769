using static Toybox.Palette;

namespace Mobbi.HomeDecorating;

/// <summary>Shapes of the bricks for a small kitchen: cupboards, a shelf, and objects to put on them.</summary>
static class KitchenBricks
{
    /// <summary>Z coordinate of the front of a brick that is two pegs deep.</summary>
    const float FrontZ = -.76f;

    static readonly Paint doorPaint = Milk.Mix(Honey, .08f).WithGloss(.4f);

    static readonly Texture[] numbers = [.. Enumerable.Range(1, 9)
        .Select(static number => Texture.FromDrawing(width: 128, height: 128, canvas => canvas.Draw($"{number}", 64, 0, size: 96, Night)))];

    public static readonly BrickShape Cupboard = new("Cupboard", "oooo", 3, DrawCupboard);
    public static readonly BrickShape Drawers = new("Drawers", "oo", 3, DrawDrawers);
    public static readonly BrickShape Plant = new("Plant", "..", 3, DrawPlant);
    public static readonly BrickShape Lamp = new("Lamp", "..", 3, DrawLamp);
    public static readonly BrickShape Tomato = new("Tomato", "..", 3, DrawTomato);
    public static readonly BrickShape Counter = BrickShape.Brick(2);

    /// <summary>Bricks in the brick menu of the kitchen, in order.</summary>
    public static readonly BrickMenuItem[] MenuItems =
    [
        new(Cupboard, [Lagoon.Mix(Milk, .2f), Poppy, Honey, Palette.Sky]),
        new(Drawers, [Poppy, Palette.Sky, Leaf, Blossom]),
        new(BrickShape.Brick(width: 4, layers: 1), [Carrot.Mix(Straw, .5f), Lagoon, Blossom]),
        new(Counter, [Honey], numbers),
        new(Lamp, [Poppy, Lagoon, Blossom, Palette.Sky]),
        new(Plant, [Carrot, Palette.Sky, Plum]),
        new(Tomato, [Poppy, Honey, Lime]),
        new(BrickShape.Arch(), [Palette.Sky, Blossom, Leaf]),
    ];

    /// <summary>
    /// Makes a brick respond to taps with a sound and particles, if its shape has a response. Number bricks speak their number.
    /// </summary>
    public static void AddTapResponse(SceneObject brick, BrickShape shape)
    {
        if (shape == Counter) AddVoice();
        else if (shape == Lamp) AddEffect(SFX.hd_brick_starlight, height: 1, BurstEffects.Glitter);
        else if (shape == Plant) AddEffect(SFX.hd_vine_shake_particles, height: 1.5f, BurstEffects.Leaves);
        else if (shape == Tomato) AddEffect(SFX.hd_tomato_brick, height: 1, ParticleEffect.Splash);
        else if (shape == Drawers) AddEffect(SFX.hd_drawer_stars, height: 1, ParticleEffect.Stars);

        void AddVoice() => brick.Add<KITC_NumberBrickSound>(static voice =>
        {
            voice.numberTextures = numbers;
            voice.speaksImmediately = true;
        });

        void AddEffect(string sound, float height, ParticleEffect particles)
        {
            brick.AddTappableEffect<TappableEffect>(sound, new(0, height, -.6f), particles);
            brick.GetOrAdd<MobbiTouchInput>().isDraggable = false;
        }
    }

    static void DrawCupboard(MeshBuilder mesh, Vector2 size)
    {
        mesh.Paint = Paint.Tinted;
        mesh.AddStandingBox(0, 0, 0, new(size.X, size.Y, 1.5f), edgeRadius: .1f);
        mesh.ForBothSides(size.X / 4 - .02f, x =>
        {
            mesh.Paint = doorPaint;
            mesh.AddBox(x, size.Y / 2, FrontZ, new(size.X / 2 - .26f, size.Y - .34f, .12f), edgeRadius: .06f);
            // The knobs are next to each other in the middle.
            mesh.Paint = Honey.WithGloss(.5f);
            mesh.AddSphere(new(MathF.Sign(x) * .22f, size.Y / 2, FrontZ - .12f), radius: .11f, detail: 4);
        });
    }

    static void DrawDrawers(MeshBuilder mesh, Vector2 size)
    {
        mesh.Paint = Paint.Tinted;
        mesh.AddStandingBox(0, 0, 0, new(size.X, size.Y, 1.5f), edgeRadius: .1f);
        for (int i = 0; i < 2; i++)
        {
            float y = size.Y * (.27f + .46f * i);
            mesh.Paint = doorPaint;
            mesh.AddBox(0, y, FrontZ, new(size.X - .3f, size.Y * .38f, .12f), edgeRadius: .06f);
            mesh.Paint = Poppy.WithGloss(.5f);
            mesh.AddBox(0, y, FrontZ - .12f, new(.5f, .12f, .14f), edgeRadius: .05f);
        }
    }

    static void DrawPlant(MeshBuilder mesh, Vector2 _)
    {
        // Flowerpot.
        mesh.Paint = Paint.Tinted;
        mesh.AddRevolved(segments: 24, edgeRadius: .07f, new(0, 0), new(.42f, 0), new(.56f, .44f), new(.63f, .44f),
            new(.63f, .6f), new(0, .6f));
        mesh.Paint = Leaf.WithGloss(.3f);
        DrawLeaf(-.42f, height: .98f, -.4f);
        DrawLeaf(0, height: 1.42f, 0);
        DrawLeaf(.42f, height: 1.05f, .4f);
        DrawLeaf(-.18f, height: 1.25f, -.22f);
        DrawLeaf(.2f, height: 1.3f, .24f);

        void DrawLeaf(float x, float height, float lean)
        {
            Vector3 root = new(x * .4f, .5f, 0);
            Vector3 middle = new(x * .8f + lean * .3f, (.5f + height) / 2, -.12f);
            Vector3 tip = new(x + lean, height, -.2f);
            mesh.AddTube(9, static t => .05f + .2f * MathF.Sin(MathF.PI * MathF.Min(1, t * 1.02f)), root, middle, tip);
        }
    }

    static void DrawLamp(MeshBuilder mesh, Vector2 _)
    {
        // Foot.
        mesh.Paint = Honey.WithGloss(.5f);
        mesh.AddRevolved(segments: 24, edgeRadius: .06f, new(0, 0), new(.55f, 0), new(.5f, .16f), new(.1f, .22f),
            new(.09f, .75f), new(0, .75f));
        // Bulb.
        mesh.Paint = Honey.Mix(Milk, .5f).WithGlow(.8f);
        mesh.AddSphere(new(0, .72f, 0), radius: .24f, detail: 5);
        // Shade.
        mesh.Paint = Paint.Tinted;
        mesh.AddRevolved(segments: 28, edgeRadius: .05f, new(.76f, .66f), new(.44f, 1.4f), new(.34f, 1.4f), new(.64f, .66f));
    }

    static void DrawTomato(MeshBuilder mesh, Vector2 _)
    {
        // Plate.
        mesh.Paint = Milk.WithGloss(.5f);
        mesh.AddRevolved(segments: 28, edgeRadius: .05f, new(0, 0), new(.4f, 0), new(.74f, .2f), new(.66f, .24f), new(0, .16f));
        mesh.Paint = Paint.Tinted;
        mesh.AddSphere(new(0, .74f, 0), new Vector3(.66f, .56f, .62f), detail: 8);
        // Leaves and stalk.
        mesh.Paint = Leaf.WithGloss(.3f);
        foreach (var direction in Angle.Directions(5))
            mesh.AddTube(radius: .07f, segments: 6, new(0, 1.26f, 0), new(direction.X * .2f, 1.3f, direction.Y * .2f),
                new(direction.X * .42f, 1.2f, direction.Y * .42f));
        mesh.AddTube(radius: .06f, segments: 6, new(0, 1.24f, 0), new(.05f, 1.5f, 0));
    }
}
