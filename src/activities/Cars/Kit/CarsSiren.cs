namespace Mobbi.Cars;

/// <summary>Siren light on a car roof. When pressed, it flashes for a few seconds and raises an event for its sound.</summary>
public sealed class CarsSiren : Component, IPointerDown
{
    /// <summary>Duration of the siren's flashing, in seconds.</summary>
    const float FlashTime = 3;

    static readonly Model lightBar = Model.Create(static mesh =>
    {
        var lampSize = new Vector3(.27f, .3f, .24f);
        mesh.Paint = CarBodyShapes.Dark;
        mesh.AddStandingBox(0, 0, 0, new(1.25f, .14f, .5f), edgeRadius: .06f);
        mesh.Paint = Palette.Ocean.Unlit();
        mesh.AddSphere(new(-.32f, .2f, 0), lampSize, detail: 5);
        mesh.Paint = Palette.Poppy.Unlit();
        mesh.AddSphere(new(.32f, .2f, 0), lampSize, detail: 5);
    });

    /// <summary>Object with the particle system for the siren's flashing lights.</summary>
    public SceneObject sirenParticlesGroup = null!;

    /// <summary>Raised when the siren starts, so that a listener can play its sound.</summary>
    public event Action<CarsSiren>? EventPlaySiren;

    internal static CarsSiren AddTo(SceneObject top, Vector3 position)
    {
        var sceneObject = top.AddChild("Siren", position);
        sceneObject.Add<ModelRenderer>().Model = lightBar;
        var box = sceneObject.Add<BoxCollider>();
        box.Size = new(1.8f, 1, 1.2f);
        box.Centre = new(0, .3f, 0);
        var lights = sceneObject.AddChild("Flashes", new(0, .3f, 0));
        lights.Add<ParticleSystem>(static system =>
        {
            system.Texture = ParticleArt.Glow;
            system.StartColourChoices = [Palette.Ocean, Palette.Poppy, Palette.Sky];
            system.Rate = 9;
            system.Shape = EmissionShape.Box(new(1, .1f, .2f));
            system.Speed = 0;
            system.Size = (2.2f, 3.4f);
            system.Lifetime = (.18f, .3f);
            system.SizeOverLife = KeyframeCurve.Linear((0, .3f), (.4f, 1), (1, 0));
            system.SimulatesInWorld = false;
        });
        return sceneObject.Add<CarsSiren>(siren => siren.sirenParticlesGroup = lights);
    }

    /// <summary>Starts the siren, unless it is already running.</summary>
    public void PlaySiren()
    {
        if (sirenParticlesGroup.IsActive) return;
        EventPlaySiren?.Invoke(this);
        sirenParticlesGroup.IsActive = true;
        After(FlashTime, () => sirenParticlesGroup.IsActive = false);
    }

    public void OnPointerDown(PointerEvent pointer) => PlaySiren();

    protected override void OnCreated() => sirenParticlesGroup.IsActive = false;

    // Deactivating the object stops the coroutine that would turn the lights off.
    protected override void OnDisabled() => sirenParticlesGroup.IsActive = false;
}
