using Mobbi.UI;
using Quillmark.CrossPromoUI;

namespace Mobbi.CrossPromo;

/// <summary>Provides the services of the host app that the cross-promotion uses, such as the age gate before links to other apps.</summary>
public class HostService : Component, IHostAppServices
{
    public void ShowAgeGate(Action<bool> callback) => NavigationUtils.ShowAgeGateThen(() => callback(true), () => callback(false));
}
