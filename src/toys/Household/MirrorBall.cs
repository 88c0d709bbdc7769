namespace Toybox.Toys.Household;

/// <summary>
/// Disco ball that can be lowered from the ceiling, and then bobs and changes its colour. Place it at its lowered position. The ball starts
/// out of view above this position. Create it with <see cref="CeilingPrefabs.AddMirrorBall"/>.
/// </summary>
public class MirrorBall : HangingObject
{
    const float ColourSeconds = .9f;
    const float BounceSeconds = 1.3f;

    /// <summary>Tint of the mirrors: fraction of the disco ball's current colour in their own colour.</summary>
    const float TintAmount = .45f;

    static readonly Wait slightDelay = Wait.Seconds(.1f);

    public SceneObject ballGroup = null!;
    public Renderer renderer = null!;

    /// <summary>Projector of light spots in the room, which take on the colour of the disco ball. Null for no light spots.</summary>
    public Projector? spotProjector;

    public Colour[] colourVariations = [new(0xC070FF), new(0xFF70C0), new(0x60C8FF), new(0xFFD850)];

    /// <summary>Height of the disco ball above its lowered position during a bounce, in world units, over normalised time.</summary>
    public KeyframeCurve bounceAnimation = new((0, 0), (.25f, .14f), (.5f, 0), (.75f, .07f), (1, 0));

    Coroutine? spinning;

    /// <summary>Raised each time the disco ball changes its colour, including the first colour.</summary>
    public event Action? OnColorChange;

    /// <summary>Whether the disco ball is lowered or on its way down.</summary>
    public bool IsRevealed { get; private set; }

    protected override SceneObject Group => ballGroup;

    public virtual void Reveal()
    {
        IsRevealed = true;
        spinning?.Stop();
        Lower(() => spinning = RunCoroutine(LightUpSpin()));
    }

    public virtual void Hide()
    {
        IsRevealed = false;
        spinning?.Stop();
        Raise();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Transform.Position = upPosition;
        ballGroup.IsActive = false;
    }

    IEnumerator<Wait> LightUpSpin()
    {
        yield return slightDelay;
        int shownColours = 0;
        for (float time = 0; ; time += Time.Delta)
        {
            if (time / ColourSeconds >= shownColours)
            {
                ShowColour(shownColours);
                shownColours++;
            }
            Transform.Position = downPosition + Vector3.UnitY * bounceAnimation.Evaluate(time / BounceSeconds % 1);
            yield return Wait.NextFrame;
        }
    }

    void ShowColour(int index)
    {
        var colour = colourVariations[index % colourVariations.Length];
        renderer.Properties.Set(Surface.BlendColour, (RgbaColour)colour);
        renderer.Properties.Set(Surface.BlendAmount, TintAmount);
        spotProjector?.SecondColour = colour;
        OnColorChange?.Invoke();
    }
}
