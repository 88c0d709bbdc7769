namespace Mobbi;

/// <summary>
/// Arrow button that moves the view to the neighbouring sub-scene. The current sub-scene can hide the button or replace its action.
/// </summary>
/// <param name="direction">1 for the right neighbour, -1 for the left one.</param>
/// <param name="onPointerUp">Default action when the pointer is released.</param>
sealed class ArrowButton(SceneObject button, int direction, Action<PointerEvent> onPointerUp)
{
    // Maximum duration of a tap on the button, in seconds. Only used if the button's action is overridden.
    const float MaxTapDuration = 1;

    /// <summary>
    /// Whether a sub-scene hides the button. If swipes are disabled, the button is only visible if its action is overridden.
    /// </summary>
    public bool IsHidden(SubSceneSession session)
    {
        var buttonOverride = session.GetArrow(direction);
        return buttonOverride.IsHidden || session.AreSwipesDisabled && buttonOverride.TapAction is null;
    }

    /// <summary>Performs the action that the current sub-scene has set for the button or, if there is none, the default action.</summary>
    public void HandlePointerUp(PointerEvent pointer)
    {
        if (SubSceneSession.Current is not { } session)
        {
            onPointerUp(pointer);
            return;
        }
        if (IsHidden(session)) return;
        var tapAction = session.GetArrow(direction).TapAction;
        if (tapAction is null) onPointerUp(pointer);
        else if (session.HasArrived && IsTap(pointer)) tapAction();
    }

    bool IsTap(PointerEvent pointer)
    {
        bool isShort = Time.UnscaledNow - pointer.ClickTime < MaxTapDuration;
        return pointer.CanClick && isShort && Pointers.FindListener<IPointerUp>(pointer.ObjectUnderPointer) == button;
    }
}
