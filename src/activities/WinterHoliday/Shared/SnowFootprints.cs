namespace Mobbi.WinterHoliday;

/// <summary>Trail of footprints in the snow behind a walking character. It stops while the character is carried or hops.</summary>
public sealed class SnowFootprints : Component
{
    /// <summary>Height above the floor beyond which the character leaves no footprints, in units.</summary>
    const float MinLiftHeight = .1f;

    static readonly Texture footprintTexture = Texture.FromSvg("""
        <svg viewBox='0 0 64 64'><ellipse cx='20' cy='20' rx='11' ry='17' fill='#fff'/><ellipse cx='44' cy='44' rx='11' ry='17'
            fill='#fff'/></svg>
        """, width: 64, height: 64);

    /// <summary>Particle effect for footprints in the snow.</summary>
    public static readonly ParticleEffect Effect = new("Footprints", static system =>
    {
        RgbaColour shadowBlue = new(.32f, .42f, .78f, Alpha: .34f);
        system.Texture = footprintTexture;
        system.LiesFlat = true;
        system.StartColourRange = (shadowBlue, shadowBlue);
        system.Rate = 0;
        system.RateOverDistance = 1;
        system.Shape = EmissionShape.Sphere(.01f);
        system.Speed = 0;
        system.Size = (.5f, .56f);
        system.Lifetime = 9;
        system.ColourOverLife = new(new Colour(0xFFFFFF)) { Opacity = KeyframeCurve.Linear((0, 1), (.5f, 1), (1, 0)) };
    });

    /// <summary>Y coordinate of the floor on which the character walks.</summary>
    public float targetFloorLevel;

    /// <summary>Height of the footprints above the floor, in units.</summary>
    public float footprintHeight = .015f;

    /// <summary>Number of footprints per unit of distance walked.</summary>
    public float density = 2.6f;

    Transform character = null!;
    ParticleSystem particles = null!;

    /// <summary>Makes a character leave footprints in the snow.</summary>
    public static void Follow(SceneObject figure) => Effect.Instantiate(figure.Transform).Add<SnowFootprints>();

    protected override void OnStarted()
    {
        character = Transform.Parent!;
        particles = this.Require<ParticleSystem>();
    }

    protected override void OnLateUpdate()
    {
        Transform.Position = character.Position with { Y = footprintHeight };
        bool isOffGround = character.Position.Y > targetFloorLevel + MinLiftHeight;
        particles.RateOverDistance = isOffGround ? 0 : density;
    }
}
