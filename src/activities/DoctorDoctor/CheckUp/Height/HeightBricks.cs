using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Plays a sound when the bricks of the height chart land on the floor.</summary>
sealed class HeightBricks : Component
{
    protected override void OnCreated() => this.Require<Animator>().EventReached += static _ => Room.PlayAudio(AudioID.BricksDrop);
}
