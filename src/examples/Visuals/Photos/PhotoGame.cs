using Mobbi;
using Mobbi.Tottle;

namespace Toybox.Examples;

/// <summary>
/// A camera that looks closely, counts with its beeps, and takes a photo. Everybody looks at it and says cheese; the third photo is
/// celebrated.
/// </summary>
public sealed class PhotoGame : AbstractTappable, IActiveSceneCheck
{
    static readonly Vector3[] poses = [HumanExpression.Laughing, HumanExpression.Cool, HumanExpression.Silly, HumanExpression.Excited,
        HumanExpression.Winking];

    public readonly List<TottleHead> models = [];
    public readonly List<TottleHumanFace> faces = [];
    public RenderTexturePhotoEffect? photos;
    public CelebrationConfetti? confetti;
    public Vector3 subject;

    int taken;
    bool isBusy;

    public bool IsActiveScene => true;

    protected override void OnStarted()
    {
        confetti!.HandleOnTransitionComplete();
        // The first photo shows what there is to do.
        CallAfter(2, HandleTap);
    }

    // Whoever has been switched off in the middle of a photo can take the next one.
    protected override void OnDisabled() => isBusy = false;

    protected override void HandleTap()
    {
        Object.Act("Wobble");
        Sound.Play("camera_click", Transform);
        if (!isBusy) Run(Shoot());
    }

    IEnumerator<Wait> Shoot()
    {
        isBusy = true;
        CameraEffects.Instance!.ZoomFocus(subject, 15, 2.4f, .35f, .5f);
        foreach (var head in models) head.SetTemporaryObjectOfInterest(Camera.Main!.Transform, 3, overrideCurrent: true);
        yield return Wait.Seconds(.7f);
        foreach (var face in faces) face.PushExpression(Chance.Pick(poses), 2, overwriteAllPrevious: true);
        yield return Wait.Seconds(.35f);
        photos!.TakePhoto(Transform.Position + new Vector3(0, 3.4f, 0));
        Sound.Play("sfx_default_photo_swish", Transform);
        if (++taken % 3 == 0) confetti!.RevealConfetti();
        yield return Wait.Seconds(1.2f);
        isBusy = false;
    }
}
