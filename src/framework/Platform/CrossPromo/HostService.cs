using Mobbi.UI;
using Quillmark.CrossPromoUI;

namespace Mobbi.CrossPromo;

/// <summary>Services that the app provides to its cross-promotion, such as the age gate in front of links to other apps.</summary>
public class HostService : Component, IHostAppServices
{
    public void ShowAgeGate(Action<bool> callback) => NavigationUtils.ShowAgeGateThen(() => callback(true), () => callback(false));
}
