using Quillmark.Core;
using Quillmark.Inputs;

namespace Mobbi.UI;

/// <summary>Hardware button service that does nothing, because <see cref="NavigationService"/> handles the back button.</summary>
public class NullHardwareButtonService : Singleton<NullHardwareButtonService>, IHardwareButtonService
{
    public virtual void PushListener(IHardwareButtonListener listener) { }

    public virtual void PopListener(IHardwareButtonListener listener) { }

    public virtual void ClearListeners() { }
}
