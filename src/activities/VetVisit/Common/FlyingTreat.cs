namespace Mobbi.AtTheVet;

/// <summary>A treat that flies out of its box in one arc, into a mouth that may move, and is gone.</summary>
static class FlyingTreat
{
    /// <summary>For a routine to wait for.</summary>
    public static Wait Throw(this Component box, SceneObject template, Transform mouth, float seconds) =>
        Wait.For(box.Run(Fly(box, template, mouth, seconds)));

    static IEnumerator<Wait> Fly(Component box, SceneObject template, Transform mouth, float seconds)
    {
        var from = box.Transform.Position.Add(y: 1);
        var treat = template.Copy(at: from, isActive: true);
        try
        {
            float size = treat.Transform.LocalScale.X;
            yield return Wait.Over(seconds, progress =>
            {
                treat.Transform.Position = Curves.Throw(from, mouth.Position, 2.2f, progress);
                treat.Transform.LocalScale = new(size * (1 - .7f * progress * progress));
                treat.Transform.Angles = new(0, 0, 540 * progress);
            }, asLongAs: () => mouth.IsAlive());
        }
        finally { treat.Destroy(); }
    }
}
