/*
 * Answers the engine's requests to the machine: SDL supplies locale, clipboard and links, while
 * notices go to one Notices object, which remembers what it has shown for as long as this instance
 * lives.
 */
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Devices;

public sealed unsafe class DesktopMachine : IMachine
{
    private readonly Notices notices = new();

    public (string Language, string Country) Locale
    {
        get
        {
            int count;
            SDL_Locale** locales = SDL_GetPreferredLocales(&count);
            if (locales == null)
                return ("", "");
            // Both strings are copied into managed memory before SDL_free releases the whole list;
            // freed first, Text would read memory that is gone.
            var first = count > 0 ? (Text(locales[0]->language), Text(locales[0]->country)) : ("", "");
            SDL_free(locales);
            return first;
        }
    }

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public bool OpenLink(Uri link) => SDL_OpenURL(link.AbsoluteUri);

    public Task<bool> Notify(string title, string text) => notices.Show(title, text);
    public void DismissNotices() => notices.Dismiss();
    public Task<bool> PlanNotices(string name, IReadOnlyCollection<Notice> planned) => notices.Plan(name, planned);
    public void CancelNotices(string name) => notices.Cancel(name);

    /// <summary>
    /// A null pointer, as for a locale without a country, becomes empty text.
    /// </summary>
    private static string Text(byte* text) => Marshal.PtrToStringUTF8((IntPtr)text) ?? "";
}
