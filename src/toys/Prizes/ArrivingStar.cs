using Mobbi;

namespace Toybox.Toys.Prizes;

/// <summary>
/// One star at the end of a round. It rises in a bow to the place of its object on a canvas, twinkles there, and leaves upwards. Lengths
/// are those of the canvas.
/// </summary>
/// <example when="Wins" seen="FoodFun/Delivery"/>
public class ArrivingStar : Component
{
    const float ArcHeight = 50;
    const float SwellScale = .5f;
    const float ExitDistance = 350;

    public Transform star = null!;

    /// <summary>They hang on the star.</summary>
    public Transform[] starShines = [];

    /// <summary>From its rise until it has left.</summary>
    public bool IsActive => Object.IsActive;

    /// <summary>It is rising or leaving, and answers no tap.</summary>
    protected bool InTransition { get; private set; }

    /// <param name="startPosition">Counted from its own place.</param>
    public virtual void SpawnStar(Vector3 startPosition, Vector3 startScale = default)
    {
        InTransition = true;
        Object.IsActive = true;
        Over(1, progress =>
        {
            star.LocalPosition = Curves.Throw(startPosition, default, ArcHeight, progress);
            star.LocalScale = Vector3.Lerp(startScale, Vector3.One, progress) + new Vector3(SwellScale * Curves.Arc(progress));
        }, onComplete: () => InTransition = false);
        foreach (var shine in starShines) Run(Shine(shine));
    }

    public void RemoveStar()
    {
        InTransition = true;
        Over(.5f, progress => star.LocalPosition = new(0, ExitDistance * progress, 0), onComplete: Hide);
    }

    public virtual void Hide() => Object.IsActive = InTransition = false;

    IEnumerator<Wait> Shine(Transform shine)
    {
        while (true)
        {
            shine.LocalScale = default;
            yield return Wait.Seconds(Chance.Range(.5f, 1.5f));
            shine.LocalPosition = 10 * new Vector3(Chance.Range(-9, 9), Chance.Range(-9, 9), 0);
            yield return Over(Chance.Range(2, 4), progress => shine.LocalScale = new(Curves.Arc(progress)));
        }
    }
}
