using static Mobbi.DoctorDoctor.WR_SceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Dog poster in the waiting room, which barks when tapped, at most once every two seconds.</summary>
sealed class WR_TappablePoster : AbstractTappable
{
    bool hasTapped;

    protected override void HandleTap()
    {
        Room.ResetTimeout();
        if (hasTapped) return;
        hasTapped = true;
        Room.PlayAudio(AudioId.DogBark);
        this.ShakeForAttention(6);
        After(2, () => hasTapped = false);
    }
}
