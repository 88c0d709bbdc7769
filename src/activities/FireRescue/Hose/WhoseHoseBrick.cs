using static Mobbi.FireRescue.WhoseHoseDirection;

namespace Mobbi.FireRescue;

/// <summary>One square of the hose board. It shows the piece of hose that lies on it, or what is in the way, or nothing.</summary>
sealed class WhoseHoseBrick : Component
{
    const float PopSeconds = .25f;
    const float AwakeSeconds = 1.1f;

    // The pieces of hose, named after the sides that they join.
    public Model horizontal = null!;
    public Model vertical = null!;
    public Model bottomRightRightBottom = null!;
    public Model leftBottomBottomLeft = null!;
    public Model leftTopTopLeft = null!;
    public Model topRightRightTop = null!;

    /// <summary>What an end brick feeds, and the side through which the hose leaves for it.</summary>
    public Position endPosition;

    public WhoseHoseDirection endDirection;

    public bool canBeObstacle = true;

    /// <summary>Splashes when the hose comes, and flashes to say "here".⧉2</summary>
    public ParticleSystem particleEffect = null!;
    public ParticleSystem flashParticles = null!;

    /// <summary>Shows the piece.</summary>
    public ModelRenderer piece = null!;

    Tweener? pop;
    Sleeper? sleeper;
    Coroutine? dozing;

    /// <summary>A water outlet: one of three spouts, or the fireman's own nozzle.</summary>
    public enum Position { None, Top, Middle, Bottom, Self }

    public bool IsObstacle { get; set; }

    /// <summary>The side through which the hose has come.</summary>
    public WhoseHoseDirection EnterDirection { get; private set; }

    /// <summary>Column from the left, and row from the top.</summary>
    public (int X, int Y) GridPosition { get; private set; }

    public void UpdateEntered(WhoseHoseDirection direction)
    {
        EnterDirection = direction;
        PlayParticles();
        // Straight on, until it is known where the hose leaves.
        Show(direction is Top or Bottom ? vertical : horizontal);
        Pop();
    }

    /// <summary>Bends the hose toward a side, unless it came in there.</summary>
    public void UpdatedExited(WhoseHoseDirection exit)
    {
        var joined = (exit, EnterDirection) switch
        {
            (Top, Bottom) or (Bottom, Top) => vertical,
            (Left, Right) or (Right, Left) => horizontal,
            (Top, Right) or (Right, Top) => topRightRightTop,
            (Top, Left) or (Left, Top) => leftTopTopLeft,
            (Bottom, Right) or (Right, Bottom) => bottomRightRightBottom,
            (Bottom, Left) or (Left, Bottom) => leftBottomBottomLeft,
            _ => piece.Model,
        };
        Show(joined);
    }

    public void SetUnselected() => Show(null);

    public void ResetBrick()
    {
        IsObstacle = false;
        dozing?.Stop();
        SetUnselected();
    }

    public void SetAsObstacle(Sleeper obstacle)
    {
        IsObstacle = true;
        sleeper = obstacle;
        Show(obstacle.Asleep);
        Pop();
    }

    /// <summary>Something thick goes through.</summary>
    public void Swell() => Punch(new(.16f, .16f, .6f));

    /// <summary>Bumps into who sleeps on it, and hears about it.</summary>
    public void Nudge()
    {
        Wake(AwakeSeconds);
        Sound.Restart(sleeper!.Voice, Transform);
    }

    /// <summary>Who sleeps on it looks about for so long.</summary>
    public void Wake(float seconds)
    {
        Show(sleeper!.Awake);
        Pop();
        After(ref dozing, seconds, () => Show(sleeper.Asleep));
    }

    public void SetGridPosition(int x, int y) => GridPosition = (x, y);

    public bool IsAdjacentTo(WhoseHoseBrick other) =>
        Math.Abs(GridPosition.X - other.GridPosition.X) + Math.Abs(GridPosition.Y - other.GridPosition.Y) == 1;

    public void PlayParticles() => particleEffect.Play();

    public void Signal() => flashParticles.Play();

    public void StopSignalling() => flashParticles.Stop();

    public override string ToString() => $"[WhoseHoseBrick] Position({GridPosition})";

    void Show(Model? model)
    {
        piece.Model = model;
        piece.IsEnabled = model is not null;
    }

    void Pop() => Punch(new(.25f));

    void Punch(Vector3 by)
    {
        pop?.Kill();
        piece.Transform.LocalScale = Vector3.One;
        pop = piece.Transform.PunchScale(by, PopSeconds, vibrato: 2);
    }
}
