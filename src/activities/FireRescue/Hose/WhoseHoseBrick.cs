using static Mobbi.FireRescue.WhoseHoseDirection;

namespace Mobbi.FireRescue;

/// <summary>Cell on the hose board. Shows a piece of hose, a sleeping animal that blocks the hose, or nothing.</summary>
sealed class WhoseHoseBrick : Component
{
    const float PopSeconds = .25f;
    const float AwakeSeconds = 1.1f;

    // Model of a horizontal piece of hose. The other models are named after the sides that they connect.
    public Model horizontal = null!;
    public Model vertical = null!;
    public Model bottomRightRightBottom = null!;
    public Model leftBottomBottomLeft = null!;
    public Model leftTopTopLeft = null!;
    public Model topRightRightTop = null!;

    /// <summary>Outlet reached from this brick, or None if this is not an end brick.</summary>
    public Position endPosition;

    /// <summary>Side where the hose leaves this end brick towards the outlet.</summary>
    public WhoseHoseDirection endDirection;

    public bool canBeObstacle = true;

    /// <summary>Splash effect for when the hose reaches this brick.</summary>
    public ParticleSystem particleEffect = null!;

    /// <summary>Sparkle effect that hints that the hose can continue on this brick.</summary>
    public ParticleSystem flashParticles = null!;

    /// <summary>Renderer for the piece of hose or the sleeping animal on this brick.</summary>
    public ModelRenderer piece = null!;

    Tweener? punch;
    SleepingAnimal? sleepingAnimal;
    Coroutine? fallingAsleep;

    /// <summary>Outlets of the hose: the spouts beside the three balconies, and the fireman's own nozzle (Self).</summary>
    public enum Position { None, Top, Middle, Bottom, Self }

    public bool IsObstacle { get; set; }

    /// <summary>Side where the hose enters this brick.</summary>
    public WhoseHoseDirection EnterDirection { get; private set; }

    /// <summary>Zero-based column and row of the brick on the hose board, from the top left.</summary>
    public (int X, int Y) GridPosition { get; private set; }

    public void UpdateEntered(WhoseHoseDirection direction)
    {
        EnterDirection = direction;
        PlayParticles();
        // The piece of hose is straight until its exit side is known.
        Show(direction is Top or Bottom ? vertical : horizontal);
        Pop();
    }

    /// <summary>Updates the piece of hose on this brick so that it connects the entry side to the given exit side.</summary>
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
        fallingAsleep?.Stop();
        SetUnselected();
    }

    /// <summary>Places a sleeping animal on the brick as an obstacle for the hose.</summary>
    public void SetAsObstacle(SleepingAnimal animal)
    {
        IsObstacle = true;
        sleepingAnimal = animal;
        Show(animal.Asleep);
        Pop();
    }

    /// <summary>Makes the hose on this brick bulge briefly, like a surge of water passing through.</summary>
    public void AnimateSwell() => PunchBrickScale(new(.16f, .16f, .6f));

    /// <summary>Briefly wakes the sleeping animal on this brick, and plays its sound.</summary>
    public void WakeBriefly()
    {
        WakeFor(AwakeSeconds);
        Sound.Restart(sleepingAnimal!.Voice, Transform);
    }

    /// <summary>Wakes the sleeping animal on this brick for a number of seconds.</summary>
    public void WakeFor(float seconds)
    {
        Show(sleepingAnimal!.Awake);
        Pop();
        After(ref fallingAsleep, seconds, () => Show(sleepingAnimal.Asleep));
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

    void Pop() => PunchBrickScale(new(.25f));

    void PunchBrickScale(Vector3 strength)
    {
        punch?.Kill();
        piece.Transform.LocalScale = Vector3.One;
        punch = piece.Transform.PunchScale(strength, PopSeconds, vibrato: 2);
    }
}
