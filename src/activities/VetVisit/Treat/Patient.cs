using static Mobbi.AtTheVet.AVETPatientSelector;

namespace Mobbi.AtTheVet;

/// <summary>
/// Pet in the vet's treatment room. Each facial expression is a picture of the whole pet on a layer of its own, and the top visible layer
/// hides the others.
/// </summary>
sealed class Patient : AbstractPatient
{
    /// <summary>Time that sore eyes and bumps take to fade out after treatment, in seconds.</summary>
    const float HealingSeconds = 1.4f;

    public CharacterId charId;
    public UiImage sadFace = null!;
    public UiImage injuredFace = null!;
    public UiImage bump = null!;

    /// <summary>
    /// Images of the sore spots on the pet's tongue, one per slot for medicine. Medicine only works where a spot is visible.
    /// </summary>
    public List<UiImage> tongues = [];

    /// <summary>
    /// Pictures of the pet's facial expressions, from the bottom to the top layer. Their textures are rendered on demand.
    /// </summary>
    readonly List<LazyPicture> faces = [];

    /// <summary>Pictures of the pet's closed eyes. Their textures are rendered on demand.</summary>
    readonly List<LazyPicture> eyelids = [];

    IEnumerable<LazyPicture> Pictures => faces.Concat(eyelids);

    /// <summary>Adds a picture of the pet with another facial expression, as the new top layer.</summary>
    /// <param name="render">Renders the texture of the picture on demand.</param>
    public void AddFace(UiImage image, Func<Texture> render) => faces.Add(new(image, render));

    public void AddEyelids(UiImage image, Func<Texture> render) => eyelids.Add(new(image, render));

    /// <summary>
    /// Renders the textures of the pet's pictures in advance. They are large, so only those of the current and the next patient are kept in
    /// memory.
    /// </summary>
    public void PreloadPictures()
    {
        foreach (var picture in Pictures) picture.Load();
    }

    public void ReleasePictures()
    {
        foreach (var picture in Pictures) picture.Release();
    }

    public override void Init()
    {
        base.Init();
        foreach (var mark in (UiImage[])[sadFace, injuredFace, bump])
        {
            mark.Alpha = 1;
            mark.SetShown(false);
        }
    }

    public override void Smile() => sadFace.SetShown(false);

    public override void PrepareForMedicine()
    {
        base.PrepareForMedicine();
        // The healthy face must already be visible when the sick ones above it fade out.
        mouthClosed.SetShown(true);
    }

    protected override IEnumerable<UiImage> GetMarks(Ailment ailment) => ailment switch
    {
        Ailment.Eyes => [injuredFace, .. eyes],
        Ailment.Nausea => [nauseaFace],
        Ailment.Breaks => [sadFace, bump, .. base.GetMarks(ailment)],
        _ => [sadFace, .. base.GetMarks(ailment)],
    };

    protected override bool CanSwallow(int slot) => tongues[slot].IsShown();

    protected override void HandleDrops()
    {
        // Only the first drop has an effect. The bottle drips on while the player holds it there.
        if (SoreEyeCount == 0) return;
        SoreEyeCount = 0;
        FadeOut(injuredFace, HealingSeconds);
        foreach (var eye in eyes) FadeOut(eye, HealingSeconds);
    }

    protected override void HandleBandage(UiImage bandage)
    {
        // The ice pack melts.
        FadeOut(bandage, seconds: 10);
        if (bump.IsShown() && !IsFading(bump)) FadeOut(bump, HealingSeconds);
    }

    /// <summary>Disables all pictures of the pet that are hidden behind an opaque one.</summary>
    protected override void OnLateUpdate()
    {
        bool isHidden = false;
        for (int i = faces.Count - 1; i >= 0; i--)
        {
            var face = faces[i].Image;
            face.IsEnabled = !isHidden;
            bool isOpaque = face.IsShown() && face.Alpha == 1;
            isHidden |= isOpaque;
        }
    }

    /// <summary>Image whose texture is rendered on demand and released when no longer needed.</summary>
    sealed record LazyPicture(UiImage Image, Func<Texture> Render)
    {
        public void Load() => Image.Texture ??= Render();

        public void Release() => Image.Texture = null;
    }
}
