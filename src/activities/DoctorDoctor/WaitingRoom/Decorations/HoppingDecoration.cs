using static Mobbi.DoctorDoctor.WR_SceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Base class for decorations that hop and play a sound when tapped.</summary>
abstract class HoppingDecoration(string sound) : AbstractTappable
{
    Tweener? hop;

    protected override void HandleTap()
    {
        Room.ResetTimeout();
        if (hop is { IsAlive: true }) return;
        Room.PlayAudio(sound);
        hop = Transform.PunchPosition(new(0, .3f, 0), seconds: .5f, vibrato: 0, elasticity: 0);
        Transform.PunchRotation(new(0, 0, 15), seconds: .5f);
    }
}
