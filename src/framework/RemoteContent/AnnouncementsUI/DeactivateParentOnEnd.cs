namespace Quillmark.AnnouncementsUI;

/// <summary>Deactivates the parent object when the panel on this object has been hidden.</summary>
public sealed class DeactivateParentOnEnd : Component
{
    protected override void OnCreated() => Object.Require<PanelAnimator>().Hidden += () => Transform.Parent?.Object.IsActive = false;
}
