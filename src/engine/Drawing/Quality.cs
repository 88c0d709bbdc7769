namespace Toybox;

/// <summary>What a machine can afford. All rungs look alike; they differ in edges and softness.</summary>
/// <param name="Samples">Per pixel, for smooth edges.</param>
/// <param name="NearFrom">Pixels from which a toy is drawn in its finest level.</param>
/// <param name="MiddleFrom">Pixels below which it is drawn in its coarsest.</param>
/// <param name="SunMap">Width of the shadow map.</param>
/// <param name="SunLooks">Reads of that map for one pixel: 16, 4 or 1.</param>
/// <param name="SunEvery">Frames between two drawings of that map.</param>
/// <param name="SmallShadows">Pegs and other trimmings throw shadows too.</param>
/// <param name="ShadeMap">Width of the map from above that darkens corners.</param>
/// <param name="ShadeEvery">The same for the map from above; nobody sees it lag.</param>
/// <param name="Print">Width of a printed picture in pixels.</param>
/// <param name="Portion">Shapes handed over at once without a graphics card; 0 with one, which knows better.</param>
/// <param name="Lens">A little blur far behind and right in front.</param>
public sealed record Quality(string Name, int Samples, float NearFrom, float MiddleFrom, int SunMap, int SunLooks, int SunEvery,
    bool SmallShadows, int ShadeMap, int ShadeEvery, int Print, int Portion, bool Lens)
{
    /// <summary>Any graphics card or newer tablet.</summary>
    public static readonly Quality High = new("high", Samples: 4, NearFrom: 60, MiddleFrom: 20,
        SunMap: 1024, SunLooks: 16, SunEvery: 1, SmallShadows: true, ShadeMap: 256, ShadeEvery: 1, Print: 384, Portion: 0, Lens: true);

    /// <summary>Old tablets and office machines.</summary>
    public static readonly Quality Middle = new("middle", Samples: 4, NearFrom: 200, MiddleFrom: 40,
        SunMap: 1024, SunLooks: 4, SunEvery: 1, SmallShadows: false, ShadeMap: 128, ShadeEvery: 3, Print: 256, Portion: 0, Lens: false);

    /// <summary>No graphics hardware at all.</summary>
    public static readonly Quality Low = new("low", Samples: 1, NearFrom: 1500, MiddleFrom: 110,
        SunMap: 768, SunLooks: 1, SunEvery: 2, SmallShadows: false, ShadeMap: 128, ShadeEvery: 6, Print: 128, Portion: 16, Lens: false);

    public static IReadOnlyList<Quality> All { get; } = [Low, Middle, High];

    /// <summary>The steps that settings speak of, from 0. From 2 on everything is there.</summary>
    public static IReadOnlyList<string> Names { get; } = ["Simplest", "Simple", "Good", "Better", "Fine", "Finest", "Best"];

    const int UsualIndex = 2;

    static int index = UsualIndex;

    /// <summary>Raised when another step was chosen; what draws takes it up with the next frame.</summary>
    public static event Action? Changed;

    /// <summary>The step of <see cref="Names"/> that is drawn with.</summary>
    public static int Index
    {
        get => index;
        set
        {
            int wanted = Math.Clamp(value, 0, Names.Count - 1);
            if (wanted == index) return;
            index = wanted;
            Changed?.Invoke();
        }
    }

    /// <summary>What the settings ask for, as far as the machine can follow.</summary>
    public static Quality Current
    {
        get
        {
            var wanted = All[Math.Min(index, All.Count - 1)];
            return Limit is { } limit && (limit == Low || limit == Middle && wanted == High) ? limit : wanted;
        }
    }

    /// <summary>The most that the machine can do, once somebody has found out.</summary>
    public static Quality? Limit { get; set; }

    internal static void Forget() => (Index, Limit) = (UsualIndex, null);

    /// <summary>The level for a toy that is so many pixels wide, and how far it has changed to the next coarser one: 0 up to 1.</summary>
    public (Level Level, float Gone) LevelOf(float pixels)
    {
        const float Band = .08f;
        for (var level = Level.Near; level < Level.Far; level++)
        {
            float from = level == Level.Near ? NearFrom : MiddleFrom, gone = (from - pixels) / (from * Band);
            if (gone < 1) return (level, MathF.Max(gone, 0));
        }
        return (Level.Far, 0);
    }
}
