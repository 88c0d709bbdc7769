using Mobbi.Paths;

namespace Mobbi.Treehouse;

/// <summary>Food at the campfire, which can roll down the slide.</summary>
public sealed class Food_EATH : BaseProp
{
    /// <summary>Time that food takes to roll down the slide, in seconds.</summary>
    const float Sliding = 1;

    /// <summary>Rolls the food down a path. Touches are disabled until it arrives.</summary>
    /// <param name="onComplete">Called when the food arrives.</param>
    public void SlideFood(WayPath path, Action onComplete)
    {
        // Progress on the path at which the food starts. The path begins behind the door, but the food lies in front of it.
        const float PathStart = .33f;
        const float TotalRotation = -720;
        Detach();
        IsTouchable = false;
        Sound.PlayIfIdle(SFX.th_mobbi_playground_slide, Transform);
        // The food rotates about its centre, because it would sink into the slide if it rotated about its origin at the bottom.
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
