using Mobbi;

namespace Toybox.Examples;

/// <summary>Walks to a station and waits there to be served.</summary>
public sealed class Visitor : ComplexCharacter, IPointerClick
{
    const float Turning = 300;

    /// <summary>Where a tap sends him.</summary>
    public DressingCabin? cabin;

    readonly RunToken walk = new();

    public override void GoToStation(Station station) => Run(Visit(station));

    void IPointerClick.OnPointerClick(PointerEvent finger)
    {
        Sound.Play("vo_character_laugh", Transform);
        cabin!.Invite();
    }

    /// <summary>Goes straight there and turns as that place is turned.</summary>
    public IEnumerator<Wait> WalkTo(Transform place)
    {
        var run = walk.Next();
        var animator = this.Get<Animator>()!;
        while (run.IsNewest && Vector3.Distance(Transform.Position, place.Position) > .02f)
        {
            Turn(Angle.LookAlong(place.Position - Transform.Position));
            Transform.Position = Transform.Position.Toward(place.Position, Grid.WalkPace * Time.Delta);
            animator.SetFloat("WalkSpeed", 1);
            yield return Wait.Frame;
        }
        animator.SetFloat("WalkSpeed", 0);
        while (run.IsNewest && Angle.Between(Transform.Rotation, place.Rotation) > .5f)
        {
            Turn(place.Rotation);
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> Visit(Station station)
    {
        yield return Wait.For(Run(WalkTo(station.FloorMark.OrNone() ?? station.Transform)));
        station.CharacterReachedFloorMark(this);
    }

    void Turn(Quaternion to) => Transform.Rotation = Transform.Rotation.Toward(to, Turning * Time.Delta);
}
