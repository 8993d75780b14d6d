using System.Globalization;
using Engine;

namespace Karvex.Global;

/// <summary>A stored value. It is kept in memory, and setting <see cref="Value"/> writes it to the store immediately.</summary>
internal sealed class Setting<T>(string key, Func<KeyValueStore, string, T> read, Action<KeyValueStore, string, T> write)
{
    private T value = read(Setting.Store, key);

    public T Value
    {
        get => value;
        set
        {
            this.value = value;
            write(Setting.Store, key, value);
            Setting.Store.Flush();
        }
    }

    /// <summary>Saves the value for the previous account and loads the value of the account that signs in.</summary>
    public void HandOver(string from, string to)
    {
        write(Setting.Store, key + from, value);
        Value = read(Setting.Store, key + to);
    }

    /// <summary>Changes the value only in memory. The stored value is read again when the program next starts.</summary>
    public void ChangeInMemory(T next) => value = next;
}

internal static class Setting
{
    private const string DateForm = "yyyy-MM-dd";

    public static KeyValueStore Store => World.Current.Service<KeyValueStore>();

    public static Setting<int> Integer(PlayerPrefabsName key, int fallback) =>
        new(key.ToString(), (store, name) => store.GetInt(name, fallback), (store, name, value) => store.Set(name, value));

    public static Setting<float> Number(PlayerPrefabsName key, float fallback) =>
        new(key.ToString(), (store, name) => store.GetFloat(name, fallback), (store, name, value) => store.Set(name, value));

    public static Setting<string> Text(PlayerPrefabsName key) =>
        new(key.ToString(), (store, name) => store.GetText(name), (store, name, value) => store.Set(name, value));

    public static Setting<bool> Switch(PlayerPrefabsName key, bool fallback) =>
        new(key.ToString(), (store, name) => store.GetInt(name, fallback ? 1 : 0) != 0, (store, name, value) => store.Set(name, value ? 1 : 0));

    /// <summary>Creates a setting for an enum. Uses the fallback if the stored number isn't a member.</summary>
    public static Setting<T> Choice<T>(PlayerPrefabsName key, T fallback) where T : struct, Enum =>
        new(key.ToString(), (store, name) => Defined((T)Enum.ToObject(typeof(T), store.GetInt(name, Convert.ToInt32(fallback))), fallback),
            (store, name, value) => store.Set(name, Convert.ToInt32(value)));

    /// <summary>Creates a setting for a date without a time. Uses the current date if the stored one is invalid.</summary>
    public static Setting<DateTime> Day(PlayerPrefabsName key, Func<DateTime, DateTime> toStored) =>
        new(key.ToString(), (store, name) => ReadDay(store.GetText(name, "2022-09-06")),
            (store, name, value) => store.Set(name, toStored(value).ToString(DateForm, CultureInfo.InvariantCulture)));

    private static T Defined<T>(T value, T fallback) where T : struct, Enum => Enum.IsDefined(value) ? value : fallback;

    private static DateTime ReadDay(string text) =>
        DateTime.TryParseExact(text, DateForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out var day)
            ? day
            : World.Current.Clock.UtcNow.ToLocalTime();
}
