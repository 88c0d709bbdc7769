using static Toybox.Palette;

namespace Mobbi.HomeDecorating;

/// <summary>Brick shapes for a small kitchen: cupboards, a shelf and ornaments.</summary>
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

    /// <summary>Tap responses of the ornaments and drawers.</summary>
    static readonly Dictionary<BrickShape, TapEffect> tapEffects = new()
    {
        [Lamp] = new(SFX.hd_brick_starlight, Height: 1, BurstEffects.Glitter),
        [Plant] = new(SFX.hd_vine_shake_particles, Height: 1.5f, BurstEffects.Leaves),
        [Tomato] = new(SFX.hd_tomato_brick, Height: 1, ParticleEffect.Splash),
        [Drawers] = new(SFX.hd_drawer_stars, Height: 1, ParticleEffect.Stars),
    };

    /// <summary>Bricks in the kitchen's brick menu, in order.</summary>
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
    /// Makes a brick respond to taps with a sound and particles if its shape has a tap response. Number bricks say their number.
    /// </summary>
    public static void AddTapResponse(SceneObject brick, BrickShape shape)
    {
        if (shape == Counter) AddVoice(brick);
        else if (tapEffects.TryGetValue(shape, out var effect)) effect.AddTo(brick);
    }

    static void AddVoice(SceneObject brick) => brick.Add<KITC_NumberBrickSound>(static voice =>
    {
        voice.numberTextures = numbers;
        voice.speaksImmediately = true;
    });

    /// <summary>Tap response of a brick.</summary>
    /// <param name="Height">Height of the particles above the brick's position, in units.</param>
    sealed record TapEffect(string Sound, float Height, ParticleEffect Particles)
    {
        public void AddTo(SceneObject brick)
        {
            brick.AddTappableEffect<TappableEffect>(Sound, new(0, Height, -.6f), Particles);
            brick.GetOrAdd<MobbiTouchInput>().isDraggable = false;
        }
    }
}
