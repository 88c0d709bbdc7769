using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Sounds when the chart's bricks land.</summary>
sealed class HeightBricks : Component
{
    protected override void OnCreated() => this.Require<Animator>().EventReached += static _ => Room.PlayAudio(AudioID.BricksDrop);
}
