using Mobbi;
using Mobbi.Settings;
using Quillmark.Core;

namespace Toybox.Framework.Tests;

/// <summary>
/// Base class for sound tests. Starts a new world in which all sound clips are silent, see <see cref="StubSoundLibrary"/>.
/// </summary>
public abstract class AppSoundTestBase : IDisposable
{
    readonly ISoundLibrary previousLibrary = Sound.Library;

    protected AppSoundTestBase()
    {
        World.Start();
        Sound.Library = new StubSoundLibrary();
    }

    public virtual void Dispose()
    {
        World.End();
        Sound.Library = previousLibrary;
    }

    protected static void DisableMusic()
    {
        ServiceContainer.AddService<SettingsService>(MobbiSettingsService.Instance);
        MobbiSettingsService.Instance.StoreSetting(PreferenceKeys.BackgroundMusic, false);
    }

    protected static SoundSource AddSource(string name, SoundClip? clip = null) =>
        new SceneObject(name).Add<SoundSource>(source => source.Clip = clip);
}
