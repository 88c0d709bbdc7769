namespace Mobbi.AmusementPark;

/// <summary>A button that makes a lamp and a star flash, each time in other colours.</summary>
sealed class SpinningTeacupLightBrick : Component, IPointerDown, IPointerUp, IPointerClick
{
    const float TurnOffDelay = 8, AlternatingDelay = .5f;

    public Transform button = null!;
    public KiroPlasticMaterial lightBrickMaterial = null!, starBrickMaterial = null!;

    /// <summary>In the colour of the lamp.</summary>
    public Glow colorGlare = null!;

    public List<Colour> flashingBrickMaterialColors = [], flashingStarMaterialColors = [], flashingParticleColors = [];

    /// <summary>One for each scheme of colours.</summary>
    public List<ParticleSystem> flashingParticles = [];

    public Vector3 buttonPressedPosition = new(0, 0, .045f);

    Routine? particles, colours;
    int buttonCount;

    static SpinningTeacupsSceneController Game => SpinningTeacupsSceneController.Instance;

    public void TurnOn()
    {
        Game.PlayStar();
        Restart(ref particles, Shine(buttonCount));
        Restart(ref colours, Flash(buttonCount));
        buttonCount = (buttonCount + 1) % flashingParticles.Count;
    }

    public void OnPointerDown(PointerEvent finger)
    {
        button.LocalPosition = buttonPressedPosition;
        Game.PlayAudio(SpinningTeacupsSceneController.AudioId.Brick_Click);
    }

    public void OnPointerUp(PointerEvent finger) => button.LocalPosition = default;

    public void OnPointerClick(PointerEvent finger) => TurnOn();

    protected override void OnStarted()
    {
        TurnOff();
        lightBrickMaterial.Color = starBrickMaterial.Color = Tint.White;
    }

    void TurnOff()
    {
        colorGlare.Object.IsActive = false;
        foreach (var sparks in flashingParticles) sparks.Object.IsActive = false;
    }

    IEnumerator<Wait> Shine(int scheme)
    {
        TurnOff();
        colorGlare.Colour = flashingParticleColors[scheme];
        colorGlare.Object.IsActive = flashingParticles[scheme].Object.IsActive = true;
        yield return Wait.Seconds(TurnOffDelay);
        TurnOff();
    }

    IEnumerator<Wait> Flash(int scheme)
    {
        for (int i = 0; i < 8; i++)
        {
            lightBrickMaterial.Color = flashingBrickMaterialColors[scheme];
            starBrickMaterial.Color = flashingStarMaterialColors[scheme];
            yield return Wait.Seconds(AlternatingDelay);
            lightBrickMaterial.Color = starBrickMaterial.Color = Tint.White;
            yield return Wait.Seconds(AlternatingDelay);
        }
    }
}
