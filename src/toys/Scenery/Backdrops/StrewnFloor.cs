using Mobbi;

namespace Toybox.Toys.Scenery;

/// <summary>Throws up a little of what it is covered with, and rustles softly, wherever a finger strokes it.</summary>
public sealed class StrewnFloor : Floor
{
    const int Each = 2;
    const float Loudness = .4f;

    public Pattern pattern = null!;

    ParticleSystem? bits;

    // Blades and leaves keep their colours; what is fine is a little paler than the ground, or it could not be seen on it.
    Spray Strewn => pattern.Strewing switch
    {
        Strewing.Grass => Flying(Bits.Drop, .5f, 6, pattern.One.Mix(Palette.Pine, .3f), pattern.One.Mix(Palette.Lime, .5f),
            pattern.Other),
        Strewing.Leaves => Flying(Bits.Drop, .5f, 5, pattern.Other, pattern.Other.Mix(pattern.One, .4f)),
        Strewing.Sand => Flying(Bits.Crumb, .34f, 7, pattern.One.Mix(Palette.Milk, .3f), pattern.Other),
        Strewing.Snow => Flying(Bits.Puff, .65f, 5, Palette.Milk),
        Strewing.Water => new("Ripples", system =>
        {
            Spray.Ripples.Set(system);
            (system.Shape, system.Most) = (ParticleShape.Box(new(.3f, .3f, 0)), 12);
        }),
        Strewing.Sparkles => new("Sparkles", system =>
        {
            Spray.Sparkles.Set(system);
            system.Shape = ParticleShape.Ball(.3f);
        }),
        _ => new("Dust", system =>
        {
            Spray.Smoke.Set(system);
            system.StartColours = [pattern.One.Mix(Palette.Milk, .5f)];
            (system.Size, system.Speed, system.Lifetime) = ((.45f, .9f), (.3f, .9f), (.5f, .9f));
        }),
    };

    string Noise => pattern.Strewing switch
    {
        Strewing.Grass or Strewing.Leaves => "leaves_rustle",
        Strewing.Sand => "sand_rustle",
        Strewing.Snow => "snow_brush",
        Strewing.Water => "water_splash_small",
        Strewing.Sparkles => "sparkle_soft",
        _ => "dust_puff",
    };

    public override void Brush(Vector3 spot)
    {
        bits ??= Make();
        bits.Transform.Position = spot;
        bits.Emit(Each);
        Sound.PlayOnce(Noise, bits.Transform, Loudness);
    }

    static Spray Flying(Model model, float size, float gravity, params Tint[] colours) => new("Bits", system =>
    {
        (system.Model, system.StartColours) = (model, colours);
        (system.Shape, system.Speed, system.Size) = (ParticleShape.Cone(35, .15f), (1, 2.6f), (size * .7f, size * 1.3f));
        (system.Lifetime, system.Gravity, system.Turn, system.Spin) = ((.5f, .9f), gravity, (0, 360), (-300, 300));
        system.SizeOverLife = KeyCurve.Straight((0, .3f), (.1f, 1), (.7f, 1), (1, 0));
    });

    ParticleSystem Make()
    {
        var system = Object.Put(Strewn).The<ParticleSystem>();
        (system.PlaysOnStart, system.Loops, system.Rate) = (false, false, 0);
        return system;
    }
}
