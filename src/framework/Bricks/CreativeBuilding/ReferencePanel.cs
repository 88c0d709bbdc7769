namespace Mobbi.CreativeBuilding;

/// <summary>Shows what to build.</summary>
public class ReferencePanel : Component
{
    public UiImage? referenceImage;

    public static ReferencePanel? Instance { get; private set; }

    public void ShowReferenceImage() => referenceImage!.IsEnabled = true;

    public void ChangeReferenceImage(Picture? image) => referenceImage!.Picture = image;

    /// <summary>Opens as for a new model.</summary>
    public void RestartPuzzle() { }

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null;
    }
}
