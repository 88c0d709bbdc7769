using AudioId = Mobbi.AirplaneAdventures.WW_Controller.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Person of the world trip, who giggles or waves when tapped, and waves at the plane.</summary>
public sealed class WW_Human : WW_Character
{
    public AudioId tickleAudioID = AudioId.Hello_Generic;

    public override void HandleTimeOut() => Wave(CameraTransform);

    public override void Greet(Transform target)
    {
        if (IsIdle() && Seat is null) Wave(target);
    }

    protected override float PlayTapReaction()
    {
        if (GameRandom.NextValue < .5f) Tickle();
        else Wave(CameraTransform);
        return 1.8f;
    }

    void Tickle()
    {
        SetTriggerBriefly("Tickle", resetAfter: .15f);
        game.PlayVO(tickleAudioID);
    }

    void Wave(Transform target)
    {
        // The person waves after turning, because the turn would interrupt the wave.
        if (Seat is null) TurnTo(target, () => WaveAt(target));
        else WaveAt(target);
    }
}
