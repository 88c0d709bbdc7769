/*
 * Runs a change of costume as a chain of door events. Invite sends the worn costume to the
 * station, and its arrival opens the door. The open door leads to GoIn, which closes it; the
 * closed door leads to Change, which swaps costumes and opens it again; this time hasChanged leads
 * to ComeOut.
 */
using Mobbi;

namespace Toybox.Examples;

/// <summary>Whoever goes in comes out as somebody else.</summary>
public sealed class DressingCabin : StationWithDoor, IPointerClick
{
    /// <summary>The same child in all his costumes; the first one waits outside.</summary>
    public List<Visitor> costumes = [];

    public Transform? inside;

    public ParticleSystem? magic;

    int worn;
    /// <summary>
    /// isBusy holds from Invite until the child is out again; hasChanged only from the swap until
    /// then.
    /// </summary>
    bool isBusy, hasChanged;

    /// <summary>Sends the child in, unless he is in there.</summary>
    public void Invite()
    {
        if (isBusy)
        {
            Sound.Play("door_knock", Transform);
            doorTransform!.PunchTurn(new(0, 3, 0), .4f);
            return;
        }
        isBusy = true;
        costumes[worn].GoToStation(this);
    }

    void IPointerClick.OnPointerClick(PointerEvent finger) => Invite();

    protected override void HandleCharacterArrive(ComplexCharacter character)
    {
        base.HandleCharacterArrive(character);
        Open();
    }

    protected override void HandleOnDoorOpen() => Run(hasChanged ? ComeOut() : GoIn());

    protected override void HandleOnDoorClose()
    {
        // The last closing comes after ComeOut has cleared isBusy, so it starts no new change.
        if (isBusy) Run(Change());
    }

    IEnumerator<Wait> GoIn()
    {
        yield return Wait.For(Run(costumes[worn].WalkTo(inside!)));
        Close();
    }

    IEnumerator<Wait> Change()
    {
        Sound.Play("sfx_th_umbrella_magic_sparkles", Transform);
        magic!.Play();
        for (int i = 0; i < 4; i++)
        {
            Transform.PunchScale(new(.05f, -.06f, .05f), .3f);
            yield return Wait.Seconds(.32f);
        }
        // Must come before worn moves on, which wraps: with three costumes, 2 is followed by 0.
        costumes[worn].Object.IsActive = false;
        (worn, hasChanged) = ((worn + 1) % costumes.Count, true);
        // Placed before it is switched on, so it first appears inside.
        costumes[worn].Transform.SetPose(inside!.Position, StandingPlace.Rotation);
        costumes[worn].Object.IsActive = true;
        Open();
    }

    IEnumerator<Wait> ComeOut()
    {
        yield return Wait.For(Run(costumes[worn].WalkTo(StandingPlace)));
        costumes[worn].Get<Animator>()!.SetTrigger("Celebrate");
        Sound.Play("vo_character_celebrate", costumes[worn].Transform);
        (hasChanged, isBusy) = (false, false);
        DelayedClose(1, overrideOpenCloseRoutine: false);
    }
}
