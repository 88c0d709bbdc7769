using Mobbi.UI;
using Quillmark.CrossPromoUI;

namespace Mobbi.CrossPromo;

/// <summary>Puts the parents' gate before whatever leads to other apps.</summary>
public class HostService : Component, IHostAppServices
{
    public void ShowAgeGate(Action<bool> callback) => NavigationUtils.ShowAgeGateThen(() => callback(true), () => callback(false));
}
