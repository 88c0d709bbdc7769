using AudioId = Mobbi.FamilyCamping.CampingFunController.AudioId;

namespace Mobbi.FamilyCamping;

/// <summary>The van at the camp, which drives in and opens its top. It sleeps until it is told to drive on.</summary>
public sealed class CampingFunVan : Component, IPointerClick
{
    public Transform vanTop = null!;
    public ParticleSystem celebrationParticles = null!;

    public event Action? OnTap;

    /// <summary>From the beginning of opening to the end of closing.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>It drives in or moves its top, and takes no taps.</summary>
    public bool IsInteracting { get; private set; }

    public void DriveOn(IReadOnlyList<Animal> occupants, Action? callback = null)
    {
        var endPosition = Transform.Position;
        var endRotation = Transform.Rotation;
        var start = endPosition.Add(z: -1.25f);
        Transform.SetPose(start with { X = Camera.For(this).EdgesAt(start).Left - 3.5f }, Angle.Euler(0, 90, -2));
        Object.IsActive = true;
        IsInteracting = true;
        Sound.Play("sfx_van_drive_in", Transform);
        Tweening.Sequence(Transform).Append(Transform.MoveTo(endPosition, 1)).Join(Transform.RotateTo(endRotation, 1))
            .WhenUpdated(() =>
            {
                foreach (var occupant in occupants) occupant.ResetNeckRotations();
            })
            .WhenDone(() =>
            {
                IsInteracting = false;
                callback?.Invoke();
            });
    }

    public void OpenTop()
    {
        IsOpen = true;
        MoveTop(AudioId.VanDoorOpen, new(-115, 0, 0), .75f);
    }

    public void CloseTop() => MoveTop(AudioId.VanDoorClose, default, 1).WhenDone(() => IsOpen = false);

    public void Celebrate()
    {
        celebrationParticles.Play();
        Sound.Play("sfx_confetti", Transform);
    }

    public void SignalTimeout()
    {
        PlayPromptAudio();
        Transform.PunchRotation(new(5, 0, 0), .5f);
    }

    public void PlayPromptAudio() => Sound.Fire(AudioId.TimeOutPrompt, Transform);

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (!IsInteracting) OnTap?.Invoke();
    }

    Tweener MoveTop(string sound, Vector3 angles, float seconds)
    {
        IsInteracting = true;
        Sound.Fire(sound, Transform);
        return vanTop.RotateLocalTo(angles, seconds).Eased(Ease.OutBounce).WhenKilled(() => IsInteracting = false);
    }
}
