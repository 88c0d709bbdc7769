namespace Toybox.Toys.Household;

/// <summary>
/// Disco ball that can be lowered from the ceiling. It then bobs up and down and changes colour. Place it in its lowered position. At
/// first, it is hidden above. Create it with <see cref="CeilingPrefabs.AddMirrorBall"/>.
/// </summary>
public class MirrorBall : HangingObject
{
    const float ColourSeconds = .9f;
    const float BounceSeconds = 1.3f;

    /// <summary>Strength of the coloured tint on the mirrors, from 0 to 1.</summary>
    const float TintAmount = .45f;

    static readonly Wait slightDelay = Wait.Seconds(.1f);

    public SceneObject ballGroup = null!;
    public Renderer renderer = null!;

    /// <summary>Projector of light spots in the room that match the colour of the disco ball, or null for none.</summary>
    public Projector? spotProjector;

    public Colour[] colourVariations = [new(0xC070FF), new(0xFF70C0), new(0x60C8FF), new(0xFFD850)];

    /// <summary>Bobbing of the disco ball: height above its lowered position in world units, over normalised time (0 to 1).</summary>
    public KeyframeCurve bounceAnimation = new((0, 0), (.25f, .14f), (.5f, 0), (.75f, .07f), (1, 0));

    Coroutine? spinning;

    /// <summary>Raised when the disco ball changes colour, and when it shows its first colour.</summary>
    public event Action? OnColorChange;

    /// <summary>Whether the disco ball is lowered or being lowered.</summary>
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
