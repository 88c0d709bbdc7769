using Toybox.Toys.Motion;
using Toybox.Toys.Scenery;

namespace Toybox.Toys.Practices;

/// <summary>Extension methods that add images, animations and particle effects to the canvas of a 2D game.</summary>
public static class CanvasParts
{
    /// <summary>Adds an image with hit testing disabled.</summary>
    public static UiImage AddPicture(this UiRect parent, string name, Texture? texture, Vector2 size, Vector2 position = default) =>
        parent.AddChild(name, size, position).Add<UiImage>(image =>
        {
            image.Texture = texture;
            image.ReceivesTouches = false;
        });

    /// <summary>Makes a UI rectangle follow an animated joint.</summary>
    public static void FollowJoint(this UiRect rect, Animator animator, Joint joint = CanvasAnimations.Whole) =>
        rect.Add<AnimatedRect>(animatedRect =>
        {
            animatedRect.animator = animator;
            animatedRect.joint = joint;
        });

    public static Animator AddCanvasAnimator(this SceneObject sceneObject, AnimatorController animatorController)
    {
        var animator = sceneObject.GetOrAdd<Animator>();
        animator.Controller = animatorController;
        return animator;
    }

    /// <summary>
    /// Adds a particle effect in front of the canvas. Its sizes and distances are in grid cells (<see cref="CanvasPictures.CellSize"/>).
    /// </summary>
    public static ParticleSystem AddParticleEffect(this UiRect parent, ParticleEffect spray, Vector2 position = default, float scale = 1) =>
        parent.AddToy(spray, CanvasPictures.CellSize * scale, new(position, -60)).Require<ParticleSystem>();

    /// <summary>Adds a touch effect to the lower half of the canvas: sparkles wherever a touch hits no other object.</summary>
    public static void AddSparkles(this UiRect sheet)
    {
        const float Height = 6;
        const float ParticleScale = 2;
        var touchArea = new InteractiveToy("Sparkles", static area =>
        {
            area.AddTouchArea(new Vector3(30, Height, .1f) / ParticleScale);
            area.Add<ParticleFloor>().pattern = Pattern.Plain(Palette.Milk) with { GroundParticles = GroundParticles.Sparkles };
        });
        sheet.AddToy(touchArea, ParticleScale * CanvasPictures.CellSize, new(0, -Height / 2 * CanvasPictures.CellSize, -60));
    }
}
