namespace Mobbi.AirplaneAdventures;

/// <summary>A star on a canvas that arcs into its place, twinkles, and flies off upwards. Lengths are those of the canvas.</summary>
public sealed class StarCollection : Component
{
    public Animator animator = null!;
    public KeyCurve arcCurve = new((0, 0), (.5f, 1), (1, 0));
    public Transform star = null!;
    public Transform[] starShines = [];

    bool inTransition;

    public bool IsActive => Object.IsActive;

    /// <param name="startPosition">Counted from its own place.</param>
    public void SpawnStar(Vector3 startPosition, Vector3 startScale)
    {
        Object.IsActive = inTransition = true;
        Run(Utils.DoActionForDuration(1, t =>
        {
            star.LocalPosition = (startPosition * (1 - t)).Add(y: 50 * arcCurve.At(t));
            star.LocalScale = Vector3.Lerp(startScale, Vector3.One, t) + new Vector3(.5f * arcCurve.At(t));
        }, () => inTransition = false));
        foreach (var shine in starShines) Run(Shine(shine));
    }

    public void RemoveStar()
    {
        inTransition = true;
        Run(Utils.DoActionForDuration(.5f, t => star.LocalPosition = new(0, 350 * t, 0), () => Object.IsActive = inTransition = false));
    }

    public void OnTap()
    {
        if (!inTransition) animator.SetTrigger("Tap");
    }

    IEnumerator<Wait> Shine(Transform shine)
    {
        while (true)
        {
            shine.LocalScale = default;
            yield return Wait.Seconds(Chance.Between(.5f, 1.5f));
            shine.LocalPosition = new(10 * Chance.Between(-9, 9), 10 * Chance.Between(-9, 9), 0);
            yield return this.Over(Chance.Between(2, 4), t => shine.LocalScale = new(arcCurve.At(t)));
        }
    }
}
