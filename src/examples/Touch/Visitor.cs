using Mobbi;

namespace Toybox.Examples;

/// <summary>Goes where the cabin wants him, when he is asked to.</summary>
public sealed class Visitor : ComplexCharacter
{
    const float Turning = 300;

    /// <summary>Where a tap sends him.</summary>
    public DressingCabin? cabin;

    public override void OnTap(PointerEvent eventData)
    {
        Sound.Play("vo_character_laugh", Transform);
        cabin!.Invite();
    }

    /// <summary>The cabin waits for him, so nobody carries him off.</summary>
    public override void OnBeginDrag(PointerEvent eventData) { }

    /// <summary>Goes straight there and turns as that place is turned.</summary>
    public IEnumerator<Wait> WalkTo(Transform place)
    {
        bool isThere = false;
        GoToPosition(place.Position, () => isThere = true);
        while (!isThere) yield return Wait.Frame;
        while (Angle.Between(Transform.Rotation, place.Rotation) > .5f)
        {
            Transform.Rotation = Transform.Rotation.Toward(place.Rotation, Turning * Time.Delta);
            yield return Wait.Frame;
        }
    }
}
