using Quillmark.UI;

namespace Quillmark.Localisation.Services;

/// <summary>Console commands that show or change the current language, and list the localised texts.</summary>
sealed class LocalisationCommands(LocalisationService service)
{
    public void Register()
    {
        ConsoleView.RegisterCommand("set_lang", SetLanguage);
        ConsoleView.RegisterCommand("get_lang", _ => Print($"Current Locale: {service.CurrentLocale}"));
        ConsoleView.RegisterCommand("get_string", ListTexts);
    }

    void SetLanguage(string[] words)
    {
        if (words is not [var identifier, ..])
        {
            PrintError("Please specify a language");
            return;
        }
        var requested = service.SupportedLocales.FirstOrDefault(locale => locale.UniqueIdentifier == identifier);
        if (requested is not null) service.CurrentLocale = requested;
        else PrintError($"'{identifier}' is not a recognised locale.");
    }

    // Lists the translations of a text or, without an argument, the keys of all texts.
    void ListTexts(string[] words)
    {
        if (words is not [var key, ..])
        {
            Print($"Strings Dataset:\n {string.Join(Environment.NewLine, service.TextStrings.Keys)}");
            return;
        }
        if (!service.TextStrings.TryGetValue(key, out var item))
        {
            PrintError($"'{key}' is not a recognised localised string.");
            return;
        }
        var lines = item.Translations.Select(static entry => $"Locale: {entry.Key} Translation: {entry.Value}");
        Print(string.Join(Environment.NewLine, lines));
    }

    // The console shows everything that is logged.
    static void Print(string text) => LocalisationService.WriteLog(Log.Level.Info, text);

    static void PrintError(string text) => LocalisationService.WriteLog(Log.Level.Error, text);
}
