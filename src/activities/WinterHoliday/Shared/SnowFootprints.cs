namespace Mobbi.WinterHoliday;

/// <summary>Leaves prints in the snow below a figure as it walks. Whoever is carried or hops leaves none.</summary>
public sealed class SnowFootprints : Component
{
    /// <summary>From this height above its floor it is off the ground.</summary>
    const float MinLiftHeight = .1f;

    static readonly Texture print = Texture.FromSvg("""
        <svg viewBox='0 0 64 64'><ellipse cx='20' cy='20' rx='11' ry='17' fill='#fff'/><ellipse cx='44' cy='44' rx='11' ry='17'
            fill='#fff'/></svg>
        """, 64, 64);

    public static readonly ParticleEffect Prints = new("Footprints", static system =>
    {
        system.Texture = print;
        system.LiesFlat = true;
        system.StartColour = (new Tint(.32f, .42f, .78f, .34f), new Tint(.32f, .42f, .78f, .34f));
        system.Rate = 0;
        system.RateOverDistance = 1;
        system.Shape = EmissionShape.Sphere(.01f);
        system.Speed = 0;
        system.Size = (.5f, .56f);
        system.Lifetime = 9;
        system.ColourOverLife = new(new Colour(0xFFFFFF)) { Opacity = KeyCurve.Linear((0, 1), (.5f, 1), (1, 0)) };
    });

    /// <summary>Where the figure stands when it is on the ground.</summary>
    public float targetFloorLevel;

    /// <summary>A little above the snow, or it would hide them.</summary>
    public float footprintHeight = .015f;

    /// <summary>How many it leaves on each unit of its way.</summary>
    public float density = 2.6f;

    Transform target = null!;
    ParticleSystem prints = null!;

    public static void Follow(SceneObject figure) => Prints.Instantiate(figure.Transform).Add<SnowFootprints>();

    protected override void OnStarted()
    {
        target = Transform.Parent!;
        prints = this.Require<ParticleSystem>();
    }

    protected override void OnLateUpdate()
    {
        Transform.Position = target.Position with { Y = footprintHeight };
        prints.RateOverDistance = target.Position.Y > targetFloorLevel + MinLiftHeight ? 0 : density;
    }
}
