using Quillmark.Device;

namespace Mobbi.UI;

/// <summary>Opens a page of the web as soon as it is touched.</summary>
public class ClickableImage : Component, IPointerDown
{
    public string URL = "";

    public void OnPointerDown(PointerEvent finger) => ExternalLinks.OpenPage(URL);
}
