using Mobbi;

namespace Toybox.Toys.Prizes;

/// <summary>
/// Reward star for completing a game. It rises in an arc to its position on a canvas, twinkles there, and flies off upwards when removed.
/// All distances are in canvas units.
/// </summary>
/// <example section="Rewards" seen="FoodFun/Delivery"/>
public class ArrivingStar : Component
{
    const float ArrivalSeconds = 1;
    const float ExitSeconds = .5f;
    const float ArcHeight = 50;
    const float SwellScale = .5f;
    const float ExitDistance = 350;

    public Transform star = null!;

    /// <summary>Glints on the reward star, which are its child objects.</summary>
    public Transform[] starShines = [];

    /// <summary>Whether the reward star is visible, including its arrival and departure.</summary>
    public bool IsActive => Object.IsActive;

    /// <summary>Whether the reward star is arriving or leaving. Taps are ignored meanwhile.</summary>
    protected bool InTransition { get; private set; }

    /// <summary>Shows the reward star and makes it rise in an arc to its final position.</summary>
    /// <param name="startPosition">Start position, relative to the final position.</param>
    public virtual void SpawnStar(Vector3 startPosition, Vector3 startScale = default)
    {
        InTransition = true;
        Object.IsActive = true;
        Over(ArrivalSeconds, Rise, onComplete: () => InTransition = false);
        foreach (var shine in starShines) RunCoroutine(Shine(shine));

        void Rise(float progress)
        {
            star.LocalPosition = Curves.GetThrowPosition(startPosition, default, ArcHeight, progress);
            star.LocalScale = Vector3.Lerp(startScale, Vector3.One, progress) + new Vector3(SwellScale * Curves.Arc(progress));
        }
    }

    /// <summary>Makes the reward star fly off upwards, and then hides it.</summary>
    public void RemoveStar()
    {
        InTransition = true;
        Over(ExitSeconds, progress => star.LocalPosition = new(0, ExitDistance * progress, 0), onComplete: Hide);
    }

    public virtual void Hide()
    {
        InTransition = false;
        Object.IsActive = false;
    }

    /// <summary>Coroutine that repeatedly shows a glint at a random position on the star.</summary>
    IEnumerator<Wait> Shine(Transform shine)
    {
        // Positions are on a grid around the star, in canvas units.
        const int MaxColumn = 9;
        const float GridSpacing = 10;
        while (true)
        {
            shine.LocalScale = default;
            yield return Wait.Seconds(GameRandom.Range(.5f, 1.5f));
            float x = GameRandom.Range(-MaxColumn, MaxColumn);
            float y = GameRandom.Range(-MaxColumn, MaxColumn);
            shine.LocalPosition = GridSpacing * new Vector3(x, y, 0);
            yield return Over(GameRandom.Range(2, 4), progress => shine.LocalScale = new(Curves.Arc(progress)));
        }
    }
}
