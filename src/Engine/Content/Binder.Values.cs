/*
 * Reads the text of an attribute or of a plain element as a value of the field's type. TryRead
 * picks the way by the type's form: parse it, split it into a list whose parts come back to
 * TryRead, or look up a resource or an object. Names in the file are found through FindNamed, so
 * the tree of objects must be complete by then.
 */
using System.Collections;
using System.Xml;
using System.Xml.Linq;

namespace Figwick.Engine;

/// <summary>Turns texts that content writes into values that fields take.</summary>
sealed partial class Binder
{
    /// <summary>
    /// False means that the mistake has been reported and the field is left alone. True with null,
    /// as for an empty reference, sets the field to null.
    /// </summary>
    bool TryRead(ContentType type, string text, XObject at, SceneObject? scope, out object? value)
    {
        value = null;
        switch (type.Is)
        {
            case ContentType.Form.Text:
                return TryParse(type, text, at, out value);
            case ContentType.Form.List:
                return TryReadList(type, text, at, scope, out value);
            case ContentType.Form.Resource:
            case ContentType.Form.Reference when text.Contains('/'):
                if (text == "") return true;
                value = store.Find(type.Type, text);
                if (value is not null) return true;
                Report(at, store.WrongKind(type.Type, text) ?? $"there is no {KindName(type.Type)} \"{text}\"{store.PathHint(text)}");
                return false;
            case ContentType.Form.Reference when text.StartsWith('@'):
                value = store.SceneReferences.StandIn(type.Type, text[1..], path + ".xml", ((IXmlLineInfo)at).LineNumber);
                if (value is null) Report(at, $"a {type.Type.Name} can't be sought in the scene");
                return value is not null;
            case ContentType.Form.Reference:
                if (text == "") return true;
                value = FindNamed(type.Type, text, at, scope);
                return value is not null;
            default:
                Report(at, $"a {type.Type.Name} is written as an element with fields, not as a text");
                return false;
        }
    }

    bool TryParse(ContentType type, string text, XObject at, out object? value)
    {
        try
        {
            value = type.Parse!(text);
            return true;
        }
        catch (Exception error) when (error is FormatException or OverflowException or ArgumentException)
        {
            value = null;
            Report(at, $"\"{text}\" is not what {NameOf(at)} takes: {error.Message}");
            return false;
        }
    }

    /// <summary>
    /// An item that can't be read is reported and left out, and the rest still count: "1|x|3" as
    /// numbers gives 1 and 3.
    /// </summary>
    bool TryReadList(ContentType type, string text, XObject at, SceneObject? scope, out object? value)
    {
        IList items = NewList(type.Item!);
        foreach (string part in SplitList(type.Item!, text))
            if (TryRead(type.Item!, part, at, scope, out object? item)) items.Add(item);
        value = AsWanted(type.Type, items);
        return true;
    }

    // Items that contain spaces, such as texts and vectors, have a "|" between them, or a line of their own.
    static IEnumerable<string> SplitList(ContentType item, string text)
    {
        // Numbers and enum values hold no spaces, so "1 2 3" is three items. A vector is neither
        // primitive nor an enum, so "0 1 0|1 0 0" is two.
        bool isOneWord = !item.IsName && (item.Is != ContentType.Form.Text || item.Type.IsPrimitive || item.Type.IsEnum);
        if (isOneWord && !text.Contains('|')) return ValueText.Split(text);
        return text.Split(['|', '\n'], StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
    }

    static IList NewList(ContentType item) => (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(item.Type))!;

    static IList AsWanted(Type wanted, IList items)
    {
        if (!wanted.IsArray) return items;
        var array = Array.CreateInstance(wanted.GetElementType()!, items.Count);
        items.CopyTo(array, 0);
        return array;
    }
}
