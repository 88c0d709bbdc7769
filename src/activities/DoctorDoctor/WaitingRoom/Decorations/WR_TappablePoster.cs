using static Mobbi.DoctorDoctor.WR_SceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>The dog on the poster barks, but not more often than every two seconds.</summary>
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
