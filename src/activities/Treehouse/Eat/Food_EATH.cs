using Mobbi.Paths;

namespace Mobbi.Treehouse;

/// <summary>Food that can roll down the slide.</summary>
public sealed class Food_EATH : BaseProp
{
    /// <summary>Duration of the way down, in seconds.</summary>
    const float Sliding = 1;

    /// <summary>Rolls down a path. The food cannot be touched meanwhile.</summary>
    public void SlideFood(WayPath path, Action onComplete)
    {
        // The food lies in front of the door, whereas the path begins behind it.
        const float PathStart = .33f;
        const float TotalRotation = -720;
        Detach();
        IsTouchable = false;
        Sound.PlayIfIdle(SFX.th_mobbi_playground_slide, Transform);
        // The food rotates about its centre. About its lower end, it would sink into the slide.
        var centre = this.Require<Collider>().Bounds.Centre - Transform.Position;
        Over(Sliding, progress =>
        {
            var rotation = Angle.Euler(0, 0, TotalRotation * progress);
            var pathPoint = path.GetPoint(float.Lerp(PathStart, 1, progress));
            Transform.SetPose(pathPoint + centre - Vector3.Transform(centre, rotation), rotation);
        }, onComplete: () =>
        {
            IsTouchable = true;
            onComplete();
        });
    }
}
