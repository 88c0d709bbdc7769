using Quillmark.Device;

namespace Mobbi.UI;

/// <summary>Opens a web page when its object is touched.</summary>
public class ClickableImage : Component, IPointerDown
{
    public string URL = "";

    public void OnPointerDown(PointerEvent pointer) => ExternalLinks.OpenPage(URL);
}
