namespace Mobbi.RescueAdventure;

/// <summary>Small puddles that spread, and dry after a while. Each new one takes the place of the oldest.</summary>
public sealed class Puddles : Component
{
    public int maxPuddleParticles = 100;

    /// <summary>Seconds.</summary>
    public float puddleTimeOut = 5;

    /// <summary>Size over its life from 0 to 1.</summary>
    public KeyCurve puddleAnimationCurve = KeyCurve.Linear((0, 0), (.08f, 1), (.7f, 1), (1, 0));

    public float puddleScaleMultiplier = 2;

    /// <summary>Shows them, lying flat.</summary>
    public ParticleSystem look = null!;

    Puddle[] puddles = [];
    Particle[] shown = [];
    int next;

    record struct Puddle(Vector3 Position, double EndTime);

    public void Add(Vector3 position)
    {
        puddles[next] = new(position, Time.Now + puddleTimeOut);
        next = (next + 1) % puddles.Length;
    }

    protected override void OnCreated()
    {
        puddles = new Puddle[maxPuddleParticles];
        shown = new Particle[maxPuddleParticles];
    }

    protected override void OnLateUpdate()
    {
        int count = 0;
        for (int i = 0; i < puddles.Length; i++)
        {
            var (position, until) = puddles[i];
            if (Time.Now >= until) continue;
            float size = puddleScaleMultiplier * puddleAnimationCurve.Evaluate(1 - (float)(until - Time.Now) / puddleTimeOut);
            shown[count++] = new() { Position = position, Size = size * look.Size.Max, Lifetime = 1, Colour = look.StartColour.From,
                Turn = 73 * i };
        }
        if (count > 0 || look.Count > 0) look.SetParticles(shown.AsSpan(0, count));
    }
}
