namespace Quillmark.AnnouncementsUI;

/// <summary>Switches a whole screen off when the panel on it has shrunk away.</summary>
public sealed class DeactivateParentOnEnd : Component
{
    protected override void OnCreated() => Object.Require<PanelAnimator>().Hidden += () => Transform.Parent?.Object.IsActive = false;
}
