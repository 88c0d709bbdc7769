using static Toybox.Palette;

namespace Mobbi.HomeDecorating;

/// <summary>Shapes of the bricks for a small kitchen: cupboards, a shelf, and objects to put on them.</summary>
static class KitchenBricks
{
    static readonly Texture[] numbers = [.. Enumerable.Range(1, 9)
        .Select(static number => Texture.FromDrawing(width: 128, height: 128, canvas => canvas.Draw($"{number}", 64, 0, size: 96, Night)))];

    public static readonly BrickShape Cupboard = new("Cupboard", "oooo", 3, CupboardBricks.DrawCupboard);
    public static readonly BrickShape Drawers = new("Drawers", "oo", 3, CupboardBricks.DrawDrawers);
    public static readonly BrickShape Plant = new("Plant", "..", 3, OrnamentBricks.DrawPlant);
    public static readonly BrickShape Lamp = new("Lamp", "..", 3, OrnamentBricks.DrawLamp);
    public static readonly BrickShape Tomato = new("Tomato", "..", 3, OrnamentBricks.DrawTomato);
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
}
