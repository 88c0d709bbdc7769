using Mobbi;

namespace Toybox.Examples;

/// <summary>Swims about, or after somebody; a tap makes it dive and come up elsewhere.</summary>
public sealed class Duck : Friend
{
    const float Pace = 1.3f, Haste = 3.4f, UnderWater = 1.4f;

    /// <summary>The water: its middle, and half its width and depth.</summary>
    public Vector3 middle;
    public Vector2 reach;

    /// <summary>Whom it follows, and how far behind.</summary>
    public Transform? leader;
    public float behind = 1.6f;

    readonly RunToken dives = new();
    Vector3 goal;
    float rest, turnSpeed, depth, hurry, sway;

    public Duck() => (move, sound, call, callSound) = ("Land", "duck_quack", "Land", "duck_quack");

    public Vector3 AnyPlace()
    {
        var way = Chance.InCircle() * .85f * reach;
        return middle + new Vector3(way.X, 0, way.Y);
    }

    public void HurryTo(Vector3 place) =>
        (goal, hurry, rest) = (place + new Vector3(Chance.Between(-.9f, .9f), 0, Chance.Between(-.5f, .5f)), 2.5f, 0);

    protected override void OnStarted() => (goal, sway) = (Transform.Position, Chance.Between(0, 6f));

    protected override void HandleTap()
    {
        base.HandleTap();
        Run(Dive());
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        hurry -= Time.Delta;
        if (hurry <= 0 && leader.OrNone() is { } ahead) goal = ahead.Position + (Transform.Position - ahead.Position).Unit() * behind;
        var way = (goal - Transform.Position) with { Y = 0 };
        float pace = hurry > 0 ? Haste : leader.IsAlive() ? Math.Clamp(way.Length() * 1.2f, 0, Haste) : Pace;
        if (way.Length() > .25f)
        {
            float yaw = float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
            Transform.Angles = new(0, Smooth.DampAngle(Transform.Angles.Y, yaw, ref turnSpeed, .25f), 0);
            Transform.Position = KeepIn(Transform.Position + Transform.Forward * MathF.Min(pace * Time.Delta, way.Length()));
        }
        else if ((rest -= Time.Delta) < 0 && !leader.IsAlive()) (goal, rest) = (AnyPlace(), Chance.Between(1, 4f));
        float bob = .04f * MathF.Sin((float)(Time.Now % 1000) * 2.2f + sway);
        Transform.Position = Transform.Position with { Y = middle.Y - .3f * Transform.LocalScale.Y + bob - depth };
    }

    Vector3 KeepIn(Vector3 place)
    {
        var way = place - middle;
        float far = MathF.Max(new Vector2(way.X / reach.X, way.Z / reach.Y).Length(), 1);
        return middle + new Vector3(way.X / far, 0, way.Z / far);
    }

    IEnumerator<Wait> Dive()
    {
        var run = dives.Next();
        Splash();
        for (float time = 0; time < .3f && run.IsNewest; time += Time.Delta)
        {
            depth = time / .3f * UnderWater;
            yield return Wait.Frame;
        }
        yield return Wait.Seconds(.7f);
        if (!run.IsNewest) yield break;
        Splash();
        for (float time = 0; time < .35f && run.IsNewest; time += Time.Delta)
        {
            depth = UnderWater * (1 - Ease.OutBack.At(time / .35f));
            yield return Wait.Frame;
        }
        if (run.IsNewest) depth = 0;
    }

    void Splash()
    {
        this.Burst(Spray.Splash, Transform.Position with { Y = middle.Y });
        Sound.Play("splash_small", Transform);
    }
}
