namespace Mobbi;

/// <summary>Checks whether the player is touching objects of a sub-scene. Touches of the background do not count.</summary>
static class PlayerTouches
{
    /// <summary>
    /// Whether the player is pressing or dragging an object of a scene, unless the object has an <see cref="IdleTimerExempt"/>.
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
