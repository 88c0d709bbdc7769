namespace Mobbi.MarketFair;

/// <summary>
/// Component for a vegetable that grows out of the soil in stages. Each stage requires rain, water from the watering can, and sun. Figures
/// can carry a fully grown vegetable away.
/// </summary>
public sealed class LEGCGrowable : AbstractTappable
{
    /// <summary>Parent of all visible parts of the vegetable, which moves up when the vegetable grows.</summary>
    public Transform viewParent = null!;

    /// <summary>Marker at the top of the vegetable's greens.</summary>
    public Transform highestPoint = null!;

    public List<Segment> segments = [];

    public float growDuration = .25f;

    /// <summary>Maximum rotation of the vegetable while it shakes to prompt the player, in degrees.</summary>
    public float punch = 150;

    /// <summary>Duration of the shake that prompts the player to pick the vegetable, in seconds.</summary>
    public float signalDuration = 1;

    /// <summary>
    /// Elasticity of the shake that prompts the player: how far the vegetable swings back past its rest position, from 0 (not at all) to 1
    /// (as far as forwards).
    /// </summary>
    public float elasticity = .25f;

    /// <summary>Number of oscillations while the vegetable shakes to prompt the player.</summary>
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
    Coroutine? growing;

    public LEGCGrowable() => face = new(this);

    /// <summary>Raised when the player taps the vegetable while it is visible.</summary>
    public event Action<LEGCGrowable, BaseProp>? Tapped;

    public BaseProp Prop { get; private set; } = null!;

    bool HasAllCare => isWet && isFertilized && isSunnied;

    /// <summary>Growth stage of a vegetable.</summary>
    /// <param name="face">Facial expression, one of the values in <see cref="VeggieExpression"/>.</param>
    /// <param name="views">Parts of the vegetable that become visible.</param>
    /// <param name="point">Marker for the height to which the visible parts rise.</param>
    public sealed record Segment(List<SceneObject> views, Transform point, Vector3 face);

    /// <summary>Turns the vegetable into an invisible seed again.</summary>
    public void Reset()
    {
        growing?.Stop();
        face.StopAnimation();
        Transform.Rotation = MobbiTottle.FacingCamera;
        foreach (var segment in segments)
            foreach (var view in segment.views) view.IsActive = false;
        currentStep = 0;
        touchInput.IsEnabled = false;
        ResetCare();
    }

    /// <summary>
    /// Resets the offset of the vegetable's visible parts, so that they are in the right place while a figure carries the vegetable.
    /// </summary>
    public void ResetPosition()
    {
        growing?.Stop();
        viewParent.LocalPosition = Vector3.Zero;
        touchArea.Centre = originalCenter;
    }

    /// <summary>Moves the vegetable to its initial position in the bed and turns it into a seed.</summary>
    public void SetProcess(Vector3 initialPosition)
    {
        Prop.Detach();
        ResetPosition();
        Transform.Position = initialPosition;
        Reset();
    }

    /// <summary>
    /// Starts the vegetable's next growth stage. Returns false if it has not had rain, water from the watering can, and sun since the last
    /// stage.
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

    /// <summary>Called when rain hits the bed: marks the vegetable as watered by rain.</summary>
    public void Wet() => isWet = true;

    /// <summary>Called when water from the watering can hits the bed: marks the vegetable as watered.</summary>
    public void Fertilize() => isFertilized = true;

    /// <summary>Called when the sun shines: marks the vegetable as having had sun.</summary>
    public void Sun() => isSunnied = true;

    public bool IsFullyGrown() => currentStep == segments.Count;

    /// <summary>Shakes the vegetable, to prompt the player to pick it.</summary>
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

    /// <summary>Moves the visible parts of the vegetable up to another height.</summary>
    void RiseTo(float endHeight)
    {
        float startHeight = viewParent.LocalPosition.Y;
        Over(ref growing, growDuration, progress =>
        {
            float height = float.Lerp(startHeight, endHeight, MathF.Sin(progress * MathF.PI / 2));
            viewParent.LocalPosition = new(0, height, 0);
            touchArea.Centre = originalCenter.Add(y: viewParent.LocalPosition.Y);
        });
    }

    /// <summary>Marks the vegetable as having had neither rain, water nor sun since its last growth stage.</summary>
    void ResetCare()
    {
        isWet = false;
        isFertilized = false;
        isSunnied = false;
    }
}
