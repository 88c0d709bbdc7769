namespace Toybox.Examples;

/// <summary>Where the water is touched, a fish leaps.</summary>
public sealed class PondWater : Component, IPointerClick
{
    public Transform? fish;

    Glide? leap;

    void IPointerClick.OnPointerClick(PointerEvent finger)
    {
        if (finger.IsDragging) return;
        leap?.Kill();
        var (from, way) = (finger.Point - new Vector3(0, 1.2f, 0), Chance.Happens(.5f) ? 1.8f : -1.8f);
        fish!.SetPose(from, Angle.Turn(0, way > 0 ? 90 : -90, 0));
        leap = fish.JumpTo(from + new Vector3(way, 0, 0), 3.2f, .9f);
        Sound.Play("splash_small", Transform);
    }
}
