using static Mobbi.AtTheVet.AVETPatientSelector;

namespace Mobbi.AtTheVet;

/// <summary>A pet that fills the picture. Each of its feelings is a picture of all of it, and the uppermost hides the others.</summary>
sealed class Patient : AbstractPatient
{
    public CharacterId charId;
    public UiImage sadFace = null!;
    public UiImage injuredFace = null!;
    public UiImage bump = null!;

    /// <summary>Spots on the tongue; medicine helps where one is shown.</summary>
    public List<UiImage> tongues = [];

    /// <summary>From the lowest to the uppermost, each with how to take its picture.</summary>
    public readonly List<(UiImage Face, Func<Texture> Take)> faces = [];

    public readonly List<(UiImage Lids, Func<Texture> Take)> lids = [];

    /// <summary>Has its pictures taken. They are large, so it is for who comes next, and not for all eleven.</summary>
    public void PreloadPictures()
    {
        foreach (var (image, take) in faces.Concat(lids)) image.Texture ??= take();
    }

    public void ReleasePictures()
    {
        foreach (var (image, _) in faces.Concat(lids)) image.Texture = null;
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

    protected override IEnumerable<UiImage> MarksOf(Ailment ailment) => ailment switch
    {
        Ailment.Eyes => [injuredFace, .. eyes],
        Ailment.Nausea => [nauseaFace],
        Ailment.Breaks => [sadFace, bump, .. base.MarksOf(ailment)],
        _ => [sadFace, .. base.MarksOf(ailment)],
    };

    protected override bool CanSwallow(int slot) => tongues[slot].IsShown();

    protected override void HandleDrops()
    {
        // A bottle that is held there drips on.
        if (SoreEyesCount == 0) return;
        SoreEyesCount = 0;
        FadeOut(injuredFace, 1.4f);
        foreach (var eye in eyes) FadeOut(eye, 1.4f);
    }

    protected override void HandleBandage(UiImage bandage)
    {
        // The ice melts.
        FadeOut(bandage, 10);
        if (bump.IsShown() && !IsFading(bump)) FadeOut(bump, 1.4f);
    }

    protected override void OnLateUpdate()
    {
        bool isHidden = false;
        for (int i = faces.Count - 1; i >= 0; i--)
        {
            var face = faces[i].Face;
            face.IsEnabled = !isHidden;
            isHidden |= face.IsShown() && face.Alpha == 1;
        }
    }
}
