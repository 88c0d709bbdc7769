namespace Mobbi.MarketFair;

/// <summary>
/// A vegetable that comes out of the ground stage by stage: each time that it has had rain, a drink from the can and sun. It is carried off
/// as a prop.
/// </summary>
public sealed class LEGCGrowable : AbstractTappable
{
    const float TapFace = .5f;
    const float StageFace = 2;

    /// <summary>Holds all that is seen of it, and rises.</summary>
    public Transform viewParent = null!;

    /// <summary>At its top.</summary>
    public Transform highestPoint = null!;

    public List<Segment> segments = [];

    public float growDuration = .25f;

    /// <summary>How it draws attention to itself: degrees, seconds, and how it swings.⧉3</summary>
    public float punch = 150;
    public float signalDuration = 1;
    public float elasticity = .25f;

    /// <inheritdoc cref="punch"/>
    public int vibrato = 15;

    public string musicId = "";
    public string oneShotId = "";

    public VeggieExpression expression = null!;

    BoxCollider touchArea = null!;
    Vector3 originalCenter;
    int currentStep;
    bool isWet;
    bool isFertilized;
    bool isSunnied;
    Coroutine? growing;
    Coroutine? faces;

    /// <summary>Tapped, once there is something of it to be seen.</summary>
    public event Action<LEGCGrowable, BaseProp>? OnPicked;

    public BaseProp Prop { get; private set; } = null!;

    /// <summary>One stage of it.</summary>
    /// <param name="face">One of <see cref="VeggieExpression"/>.</param>
    public sealed record Segment(List<SceneObject> views, Transform point, Vector3 face);

    /// <summary>A seed again.</summary>
    public void Reset()
    {
        growing?.Stop();
        faces?.Stop();
        Transform.Rotation = MobbiTottle.FacingCamera;
        foreach (var segment in segments)
            foreach (var view in segment.views) view.IsActive = false;
        currentStep = 0;
        touchInput.IsEnabled = false;
        isWet = false;
        isFertilized = false;
        isSunnied = false;
    }

    /// <summary>All of it stands on its place, as whoever carries it needs.</summary>
    public void ResetPosition()
    {
        growing?.Stop();
        viewParent.LocalPosition = Vector3.Zero;
        touchArea.Centre = originalCenter;
    }

    public void SetProcess(Vector3 initialPosition)
    {
        Prop.Detach();
        ResetPosition();
        Transform.Position = initialPosition;
        Reset();
    }

    /// <summary>Grows, if it has had all three since the last time.</summary>
    public bool SetNextStage()
    {
        if (IsFullyGrown() || !isWet || !isFertilized || !isSunnied) return false;
        var segment = segments[currentStep++];
        touchInput.IsEnabled = true;
        foreach (var view in segment.views) view.IsActive = true;
        float from = viewParent.LocalPosition.Y;
        float to = segment.point.LocalPosition.Y;
        Over(ref growing, growDuration, progress =>
        {
            viewParent.LocalPosition = new(0, float.Lerp(from, to, MathF.Sin(progress * MathF.PI / 2)), 0);
            touchArea.Centre = originalCenter.Add(y: viewParent.LocalPosition.Y);
        });
        ShowStageFace();
        isWet = false;
        isFertilized = false;
        isSunnied = false;
        return true;
    }

    public void Wet() => isWet = true;

    public void Fertilize() => isFertilized = true;

    public void Sun() => isSunnied = true;

    public bool IsFullyGrown() => currentStep == segments.Count;

    /// <summary>It wants to be picked.</summary>
    public void Signal()
    {
        Transform.PunchRotation(new(0, punch, 0), signalDuration, vibrato, elasticity).Eased(Ease.InSine);
        expression.PushExpression(VeggieExpression.Surprised, StageFace, false);
    }

    public float GetHighestPoint() => highestPoint.Position.Y;

    protected override void OnCreated()
    {
        base.OnCreated();
        (touchArea, Prop) = (this.Require<BoxCollider>(), this.Require<BaseProp>());
        originalCenter = touchArea.Centre;
        Prop.OnAttached += (_, _) => ResetPosition();
        Reset();
    }

    protected override void HandleTap()
    {
        if (currentStep == 0 || Sound.IsPlaying(oneShotId)) return;
        expression.PushExpression(Chance.Happens(.65f) ? VeggieExpression.Smiling : VeggieExpression.Surprised, TapFace, false);
        Sound.Play(oneShotId, Transform);
        After(ref faces, TapFace, ShowStageFace);
        OnPicked?.Invoke(this, Prop);
    }

    void ShowStageFace()
    {
        var face = segments[currentStep - 1].face;
        faces?.Stop();
        if (face != VeggieExpression.Laughing)
        {
            expression.SetExpression(face);
            return;
        }
        // First with its eyes shut.
        expression.PushExpression(VeggieExpression.LaughingX, StageFace, false);
        After(ref faces, StageFace, () => expression.SetExpression(face));
    }
}
