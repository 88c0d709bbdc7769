namespace Mobbi.MarketFair;

/// <summary>
/// Vegetable that grows in stages. Each stage requires rain, water from the watering can and sun. Figures can carry it away once it is
/// fully grown.
/// </summary>
public sealed class LEGCGrowable : AbstractTappable
{
    /// <summary>Parent of all visible parts of the vegetable, which rises as the vegetable grows.</summary>
    public Transform viewParent = null!;

    /// <summary>Marker at the tip of the vegetable's greens.</summary>
    public Transform highestPoint = null!;

    public List<Segment> segments = [];

    public float growDuration = .25f;

    /// <summary>Maximum rotation of the shake that prompts the player to pick the vegetable, in degrees.</summary>
    public float punch = 150;

    /// <summary>Duration of the shake that prompts the player to pick the vegetable, in seconds.</summary>
    public float signalDuration = 1;

    /// <summary>
    /// Elasticity of the shake that prompts the player to pick the vegetable, from 0 (no backswing) to 1 (backswing as far as the forward
    /// swing).
    /// </summary>
    public float elasticity = .25f;

    /// <summary>Number of oscillations of the shake that prompts the player to pick the vegetable.</summary>
    public int vibrato = 15;

    /// <summary>Name of the music that plays when the vegetable is fully grown.</summary>
    public string musicId = "";

    /// <summary>Name of the sound that plays when the vegetable is tapped.</summary>
    public string oneShotId = "";

    public VeggieExpression expression = null!;

    readonly VegetableFace face;
    BoxCollider touchArea = null!;
    Vector3 originalCenter;
    int currentStep;
    bool isWet;
    bool isFertilized;
    bool isSunnied;

    /// <summary>Movement of the vegetable: it grows, or hops into a gardener's hands.</summary>
    Coroutine? moving;

    public LEGCGrowable() => face = new(this);

    /// <summary>Raised when the player taps the vegetable. The arguments are the vegetable and its prop component.</summary>
    public event Action<LEGCGrowable, BaseProp>? Tapped;

    public BaseProp Prop { get; private set; } = null!;

    bool HasAllCare => isWet && isFertilized && isSunnied;

    /// <summary>Growth stage of a vegetable.</summary>
    /// <param name="face">Facial expression, one of the values in <see cref="VeggieExpression"/>.</param>
    /// <param name="views">Parts of the vegetable that this stage reveals.</param>
    /// <param name="point">Marker for the height that the visible parts rise to.</param>
    public sealed record Segment(List<SceneObject> views, Transform point, Vector3 face);

    /// <summary>Resets the vegetable to an invisible seed.</summary>
    public void Reset()
    {
        moving?.Stop();
        face.StopAnimation();
        Transform.Rotation = MobbiTottle.FacingCamera;
        foreach (var segment in segments)
            foreach (var view in segment.views) view.IsActive = false;
        currentStep = 0;
        touchInput.IsEnabled = false;
        ResetCare();
    }

    /// <summary>
    /// Resets the offset of the visible parts, so that the vegetable is in the right place when a figure carries it.
    /// </summary>
    public void ResetPosition()
    {
        moving?.Stop();
        viewParent.LocalPosition = Vector3.Zero;
        viewParent.LocalRotation = Quaternion.Identity;
        touchArea.Centre = originalCenter;
    }

    /// <summary>Attaches the vegetable to a gardener's hands. It hops there from the bed.</summary>
    public void HopInto(AttachPoint hands)
    {
        const float HopSeconds = .3f;
        const float HopHeight = .5f;
        if (!hands.CanAttach(Prop)) return;
        var startPosition = viewParent.Position;
        var startRotation = viewParent.Rotation;
        // Until now, only the visible parts have risen from the earth.
        Transform.SetPose(startPosition, startRotation);
        hands.Attach(Prop);
        Over(ref moving, HopSeconds, progress =>
        {
            var position = Curves.GetThrowPosition(startPosition, hands.Transform.Position, HopHeight, progress);
            Transform.SetPose(position, Blend.Lerp(startRotation, hands.Transform.Rotation, progress));
        });
    }

    /// <summary>Moves the vegetable to its initial position in a bed and resets it to a seed.</summary>
    public void SetProcess(Vector3 initialPosition)
    {
        Prop.Detach();
        ResetPosition();
        Transform.Position = initialPosition;
        Reset();
    }

    /// <summary>
    /// Advances the vegetable to its next growth stage. Returns false if it is fully grown, or has not had rain, water from the watering
    /// can and sun since the last stage.
    /// </summary>
    public bool SetNextStage()
    {
        if (IsFullyGrown() || !HasAllCare) return false;
        var segment = segments[currentStep];
        currentStep++;
        touchInput.IsEnabled = true;
        foreach (var view in segment.views) view.IsActive = true;
        RiseTo(segment.point.LocalPosition.Y);
        face.Show(segment.face);
        ResetCare();
        return true;
    }

    /// <summary>Records that the vegetable has had rain.</summary>
    public void Wet() => isWet = true;

    /// <summary>Records that the vegetable has had water from the watering can.</summary>
    public void Fertilize() => isFertilized = true;

    /// <summary>Records that the vegetable has had sun.</summary>
    public void Sun() => isSunnied = true;

    public bool IsFullyGrown() => currentStep == segments.Count;

    /// <summary>Shakes the vegetable to prompt the player to pick it.</summary>
    public void Signal()
    {
        Transform.PunchRotation(new(0, punch, 0), signalDuration, vibrato, elasticity).WithEase(Ease.InSine);
        face.LookSurprised();
    }

    public float GetHighestPoint() => highestPoint.Position.Y;

    protected override void OnCreated()
    {
        base.OnCreated();
        touchArea = this.Require<BoxCollider>();
        Prop = this.Require<BaseProp>();
        originalCenter = touchArea.Centre;
        Prop.OnAttached += (_, _) => ResetPosition();
        Reset();
    }

    protected override void HandleTap()
    {
        if (currentStep == 0 || Sound.IsPlaying(oneShotId)) return;
        face.ReactToTap(stageExpression: segments[currentStep - 1].face);
        Sound.Play(oneShotId, Transform);
        Tapped?.Invoke(this, Prop);
    }

    /// <summary>Animates the visible parts of the vegetable up to a new height.</summary>
    void RiseTo(float endHeight)
    {
        float startHeight = viewParent.LocalPosition.Y;
        Over(ref moving, growDuration, progress =>
        {
            float height = float.Lerp(startHeight, endHeight, MathF.Sin(progress * MathF.PI / 2));
            viewParent.LocalPosition = new(0, height, 0);
            touchArea.Centre = originalCenter.Add(y: viewParent.LocalPosition.Y);
        });
    }

    /// <summary>Clears the record of rain, water and sun, for the next growth stage.</summary>
    void ResetCare()
    {
        isWet = false;
        isFertilized = false;
        isSunnied = false;
    }
}
