using Quillmark.Announcements;
using Quillmark.Device;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.AnnouncementsUI;

/// <summary>
/// Side panel of the landing page that shows a single announcement. Appears once its image has been downloaded and the page is ready.
/// </summary>
public sealed class AnnouncementsSidePanel : Component
{
    public AnnouncementsViewController viewController = null!;

    public AnnouncementServiceBuilder serviceBuilder = null!;

    public UiImage image = null!;

    public UiLabel headline = null!;

    public SceneObject loadingAnimation = null!;
    public SceneObject error = null!;

    public PanelAnimator animator = null!;

    IAnnouncement? toDisplay;
    bool canDisplay;

    bool IsReady => toDisplay is not null && image.Texture is not null;

    IHostAppInterface HostApp => viewController.hostAppInterface;

    protected override void OnCreated()
    {
        if (viewController.skin is { } skin) headline.Colour = skin.SidePanelAnnouncementTextColor;
    }

    /// <summary>Hides the side panel until <see cref="EnableDisplay"/> is called.</summary>
    /// <param name="shouldGetNew">Whether to select and load another announcement.</param>
    public void ResetPanel(bool shouldGetNew)
    {
        ResetDisplay(isActive: Connectivity.IsConnected);
        if (shouldGetNew) LoadNewAnnouncement();
    }

    void LoadNewAnnouncement()
    {
        toDisplay = null;
        StopCoroutines();
        RunCoroutine(serviceBuilder.LoadAnnouncements(onLoaded: PrepareAnnouncement));
    }

    // Makes the side panel invisible until it is displayed again. An inactive panel does not load anything.
    void ResetDisplay(bool isActive)
    {
        Object.IsActive = isActive;
        animator.IsEnabled = false;
        Transform.LocalScale = Vector3.Zero;
        canDisplay = false;
    }

    void PrepareAnnouncement(IAnnouncementCollection announcements)
    {
        toDisplay = AnnouncementChoice.Choose(announcements);
        if (toDisplay is null)
        {
            Object.IsActive = false;
            return;
        }
        if (HostApp.GetHeadline(toDisplay) is { } text) headline.Text = text.Text;
        RunCoroutine(LoadImage(toDisplay.SideImageSet));
    }

    IEnumerator<Wait> LoadImage(IRemoteIconSet imageSet)
    {
        using var request = serviceBuilder.IconDownloadService.GetIconTexture(imageSet, preferSmallerVersion: false);
        image.Texture = null;
        if (request.Texture is null) yield return Wait.While(request.MoveNext);
        loadingAnimation.IsActive = false;
        image.Texture = request.Texture;
        error.IsActive = image.Texture is null;
        DisplayIfReady();
    }

    /// <summary>Allows the side panel to appear, either immediately or once its image has been downloaded.</summary>
    public void EnableDisplay()
    {
        canDisplay = true;
        DisplayIfReady();
    }

    void DisplayIfReady()
    {
        if (IsReady && canDisplay) Display();
    }

    public void Display()
    {
        animator.IsEnabled = true;
        HostApp.PlaySfx(SfxId.SidePanelShow);
        animator.Show();
    }

    public void OnClick()
    {
        if (toDisplay is null) return;
        if (toDisplay.RelatedContentId == "") HostApp.PlaySfx(SfxId.SidePanelClicked);
        HostApp.AnnouncementClicked(toDisplay);
    }

    public void Hide() => ResetDisplay(isActive: false);
}
