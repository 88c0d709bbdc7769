using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Door of a pet hotel box, which opens and closes when tapped.</summary>
sealed class PickBoxDoor : TappableWindowOrDoor
{
    /// <summary>Fraction of the full angle by which the door opens as a prompt. Small enough to keep the pet hidden.</summary>
    const float AjarFraction = .4f;

    /// <summary>Prompts the player by opening the door a crack and closing it again, twice.</summary>
    public void SignalDoor()
    {
        if (isOpen) return;
        var leaf = swingingTransform!;
        Tweening.CompleteNow(leaf);
        var closedRotation = leaf.LocalRotation;
        var sequence = Tweening.Sequence(leaf);
        for (int i = 0; i < 2; i++)
        {
            sequence.Append(leaf.RotateLocalTo(openRotation * AjarFraction, seconds: .15f).WithEase(Ease.OutBack));
            sequence.Append(leaf.RotateLocalTo(closedRotation, seconds: .25f).WithEase(Ease.OutBounce));
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OnOpen += () => PlaySoundOnTransform(SFX.rem_mobbi_door_open, swingingTransform!);
        OnClose += () => PlaySoundOnTransform(SFX.rem_mobbi_door_close, swingingTransform!);
    }
}
