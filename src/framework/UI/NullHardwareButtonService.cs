using Quillmark.Core;
using Quillmark.Inputs;

namespace Mobbi.UI;

/// <summary>Nobody hears the back key through it: that key belongs to the <see cref="NavigationService"/>.</summary>
public class NullHardwareButtonService : Singleton<NullHardwareButtonService>, IHardwareButtonService
{
    public virtual void PushListener(IHardwareButtonListener listener) { }

    public virtual void PopListener(IHardwareButtonListener listener) { }

    public virtual void ClearListeners() { }
}
