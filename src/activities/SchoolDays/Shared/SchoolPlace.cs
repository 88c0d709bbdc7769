using Mobbi.AttachPoints;
using Mobbi.Tottle;

namespace Mobbi.SchoolDays;

/// <summary>A place of the school at half size.</summary>
abstract class SchoolPlace : SubScene
{
    protected const float ToChild = 180;

    public override float ToySize => .5f;

    protected Transform Mark(string name, Vector3 at = default, float yaw = ToChild, Transform? parent = null) =>
        Add(name, at, new(0, yaw, 0), parent: parent).Transform;

    protected T Seat<T>(string name, Vector3 at = default, float yaw = ToChild, bool isSeat = true, Transform? parent = null)
        where T : AttachPoint, new() =>
        Mark(name, at, yaw, parent).With<T>(seat => seat.shouldTriggerSit = isSeat);

    protected T Figure<T>(Look look, Vector3 at = default, float yaw = ToChild, float scale = 1, Action<T>? set = null, Transform? parent = null)
        where T : MobbiTottle, new() =>
        Add(Toy.Person(look), at, yaw, scale, parent).WithFigure(set);
}
