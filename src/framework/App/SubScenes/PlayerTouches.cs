namespace Mobbi;

/// <summary>Checks whether the player is touching any object of a sub-scene. Touches on the background do not count.</summary>
static class PlayerTouches
{
    /// <summary>
    /// Whether the player is pressing or dragging any object of a scene. Objects with an <see cref="IdleTimerExempt"/> do not count.
    /// </summary>
    public static bool IsAnyIn(Scene scene)
    {
        var pointers = Pointers.Fingers;
        for (int i = 0; i < pointers.Count; i++)
            if (CountsAsPlay(pointers[i].Pressed, scene) || CountsAsPlay(pointers[i].Dragged, scene)) return true;
        return false;
    }

    static bool CountsAsPlay(SceneObject? target, Scene scene)
    {
        if (target is not { IsAlive: true } || target.Scene != scene) return false;
        return !Pointers.IsBackdrop(target) && target.GetInParents<IdleTimerExempt>() is null;
    }
}
