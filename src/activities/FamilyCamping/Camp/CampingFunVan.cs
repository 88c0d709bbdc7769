using AudioId = Mobbi.FamilyCamping.CampingFunController.AudioId;

namespace Mobbi.FamilyCamping;

/// <summary>
/// The family's van at the camp. Each tap unpacks the next object or person. Inactive until <see cref="DriveOn"/> is called.
/// </summary>
public sealed class CampingFunVan : Component, IPointerClick
{
    public Transform vanTop = null!;
    public ParticleSystem celebrationParticles = null!;

    public event Action? OnTap;

    /// <summary>Whether the van's roof is open, opening or closing.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>Whether the van is driving or its roof is moving. Taps have no effect in the meantime.</summary>
    public bool IsInteracting { get; private set; }

    /// <summary>Makes the van drive from beyond the left edge of the view to its parking position.</summary>
    /// <param name="occupants">Characters in the van, who look straight ahead during the drive.</param>
    /// <param name="callback">Called when the van has parked.</param>
    public void DriveOn(IReadOnlyList<Animal> occupants, Action? callback = null)
    {
        const float DriveTime = 1;
        var endPosition = Transform.Position;
        var endRotation = Transform.Rotation;
        Transform.SetPose(GetStartPosition(endPosition), Angle.Euler(0, 90, -2));
        Object.IsActive = true;
        IsInteracting = true;
        Sound.Play("sfx_van_drive_in", Transform);
        Tweening.Sequence(Transform)
            .Append(Transform.MoveTo(endPosition, DriveTime))
            .Join(Transform.RotateTo(endRotation, DriveTime))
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
        RotateRoof(AudioId.VanDoorOpen, new(-115, 0, 0), seconds: .75f);
    }

    public void CloseTop() => RotateRoof(AudioId.VanDoorClose, default, seconds: 1).WhenDone(() => IsOpen = false);

    public void Celebrate()
    {
        celebrationParticles.Play();
        Sound.Play("sfx_confetti", Transform);
    }

    public void SignalTimeout()
    {
        PlayPromptAudio();
        Transform.PunchRotation(new(5, 0, 0), seconds: .5f);
    }

    public void PlayPromptAudio() => Sound.RaiseEvent(AudioId.TimeOutPrompt, Transform);

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (!IsInteracting) OnTap?.Invoke();
    }

    Vector3 GetStartPosition(Vector3 endPosition)
    {
        const float DistanceFromView = 3.5f;
        var start = endPosition.Add(z: -1.25f);
        return start with { X = Camera.GetCameraOf(this).GetEdges(start).Left - DistanceFromView };
    }

    Tweener RotateRoof(string sound, Vector3 angles, float seconds)
    {
        IsInteracting = true;
        Sound.RaiseEvent(sound, Transform);
        return vanTop.RotateLocalTo(angles, seconds).WithEase(Ease.OutBounce).WhenEnded(() => IsInteracting = false);
    }
}
