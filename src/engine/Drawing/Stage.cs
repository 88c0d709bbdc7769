namespace Toybox;

/// <summary>
/// The light of a place. Each sub-scene has one in its middle; a camera on its way from one to the next sees their moods melt.
/// </summary>
public sealed class Stage : Component
{
    static readonly List<Stage> all = [];

    Mood mood = Moods.Day;
    Routine? melting;

    internal override bool Ticks => false;

    /// <summary>Setting it ends a melt.</summary>
    public Mood Mood
    {
        get => mood;
        set
        {
            melting?.Stop();
            mood = value;
        }
    }

    /// <summary>The space around it whose toys throw shadows. Keep it tight: the shadow map is spread over it.</summary>
    public Bounds Shaded { get; set; } = new(new(-17, -1, -9), new(17, 13, 20));

    internal Bounds ShadedInWorld => new(Shaded.Low + Transform.Position, Shaded.High + Transform.Position);

    /// <summary>Lets the light change slowly, from what it is now: night falls, a lamp is switched off.</summary>
    public void MeltTo(Mood wanted, float seconds)
    {
        melting?.Stop();
        melting = Run(Melt(mood, wanted, seconds));
    }

    /// <summary>The nearest to a place, as one looks along z.</summary>
    public static Stage? Nearest(Vector3 place) => Around(place) is var (here, next, way) && way > .5f ? next : here;

    /// <summary>The stages to both sides of a place, and how far it is from the first on the way to the second: 0 to 1.</summary>
    internal static (Stage? Here, Stage? Next, float Way) Around(Vector3 place)
    {
        Stage? left = null, right = null;
        foreach (var stage in all)
        {
            float x = stage.Transform.Position.X;
            if (x <= place.X && (left is null || x > left.Transform.Position.X)) left = stage;
            if (x > place.X && (right is null || x < right.Transform.Position.X)) right = stage;
        }
        if (left is null || right is null) return (left ?? right, null, 0);
        float from = left.Transform.Position.X, to = right.Transform.Position.X;
        return (left, right, (place.X - from) / (to - from));
    }

    protected override void OnEnabled() => all.Add(this);

    protected override void OnDisabled() => all.Remove(this);

    IEnumerator<Wait> Melt(Mood from, Mood to, float seconds)
    {
        for (float passed = 0; passed < seconds; passed += Time.Delta)
        {
            float share = passed / seconds;
            mood = from.Mix(to, share * share * (3 - 2 * share));
            yield return Wait.Frame;
        }
        mood = to;
    }
}
