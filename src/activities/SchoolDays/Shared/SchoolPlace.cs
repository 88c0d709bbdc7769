using Toybox.Toys.Sounds;

namespace Mobbi.SchoolDays;

/// <summary>A place of the school at half size.</summary>
abstract class SchoolPlace : SubScene
{
    public override float ToySize => .5f;

    protected override SoundBook Book => SchoolSounds.Book;

    /// <summary>The seats of a toy. Whoever sits there keeps his own size, however large the toy is.</summary>
    protected static List<AttachPoint> SeatsOf(SceneObject toy)
    {
        var seats = toy.Points();
        foreach (var seat in seats) seat.Transform.LocalScale = Vector3.One / toy.Transform.LocalScale;
        return seats;
    }
}
