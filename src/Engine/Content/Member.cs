using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Figwick.Engine;

/// <summary>
/// A public field or property that content can set, by its name. Made once for each class. What animators write every
/// frame goes through <see cref="Getter{T}"/> and <see cref="Setter{T}"/>, which are compiled when first asked for.
/// </summary>
sealed class Member
{
    static readonly ConcurrentDictionary<Type, Member[]> _known = new();

    readonly FieldInfo? _field;
    readonly PropertyInfo? _property;
    readonly Dictionary<Type, Delegate> _getters = [], _setters = [];
    readonly Lazy<ContentType> _content;
    bool? _isRequired;

    Member(MemberInfo info, Type type)
    {
        Info = info;
        Name = info.Name;
        Type = type;
        _property = info as PropertyInfo;
        _field = info as FieldInfo ?? StoreOf(_property!);
        _content = new(() => ContentType.Of(info, type));
    }

    public string Name { get; }
    public Type Type { get; }

    /// <summary>As content writes it.</summary>
    internal string ContentName => char.ToLowerInvariant(Name[0]) + Name[1..];

    internal MemberInfo Info { get; }
    internal ContentType Content => _content.Value;

    /// <summary>Content must give it: a reference that is declared neither with "?" nor with [AllowNull], or what is [Needed].</summary>
    internal bool IsRequired =>
        _isRequired ??= Content.Is is ContentType.Form.Reference or ContentType.Form.Resource && !TakesNull(Info)
            || Info.IsDefined(typeof(NeededAttribute));

    /// <summary>Upper and lower case of the first letter make no difference: content writes "header" for Header.</summary>
    public static Member? Find(Type owner, string name)
    {
        foreach (Member member in Of(owner))
            if (SameName(member.Name, name)) return member;
        return null;
    }

    /// <summary>In the order in which the class declares them, the base class's first.</summary>
    internal static IReadOnlyList<Member> Of(Type owner) => _known.GetOrAdd(owner, static owner => [.. List(owner)]);

    internal object? Get(object owner) => _field is not null ? _field.GetValue(owner) : _property!.GetValue(owner);

    internal void Set(object owner, object? value)
    {
        if (_field is not null) _field.SetValue(owner, value);
        else _property!.SetValue(owner, value, BindingFlags.DoNotWrapExceptions, null, null, null);
    }

    /// <summary><typeparamref name="T"/> must be the type of the member itself.</summary>
    public Func<object, T> Getter<T>()
    {
        lock (_getters)
        {
            if (!_getters.TryGetValue(typeof(T), out Delegate? getter)) _getters[typeof(T)] = getter = CompileGetter<T>();
            return (Func<object, T>)getter;
        }
    }

    /// <inheritdoc cref="Getter"/>
    public Action<object, T> Setter<T>()
    {
        lock (_setters)
        {
            if (!_setters.TryGetValue(typeof(T), out Delegate? setter)) _setters[typeof(T)] = setter = CompileSetter<T>();
            return (Action<object, T>)setter;
        }
    }

    internal void EmitGet(ILGenerator code)
    {
        if (_property is not null) code.Emit(OpCodes.Callvirt, _property.GetMethod!);
        else code.Emit(OpCodes.Ldfld, _field!);
    }

    /// <summary>
    /// What has been set, as <see cref="Get"/> gives it: a getter may work out a value of its own where nothing has been.
    /// </summary>
    internal void EmitGetStored(ILGenerator code)
    {
        if (_field is not null) code.Emit(OpCodes.Ldfld, _field);
        else EmitGet(code);
    }

    internal void EmitSet(ILGenerator code)
    {
        if (_property is not null) code.Emit(OpCodes.Callvirt, _property.SetMethod!);
        else code.Emit(OpCodes.Stfld, _field!);
    }

    static IEnumerable<Member> List(Type owner)
    {
        const BindingFlags Own = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;
        var chain = new Stack<Type>();
        for (Type? at = owner; at is not null && at != typeof(object); at = at.BaseType) chain.Push(at);
        foreach (Type at in chain)
        {
            foreach (FieldInfo field in at.GetFields(Own))
                if (!field.IsInitOnly && IsContent(field, field.FieldType)) yield return new(field, field.FieldType);
            foreach (PropertyInfo property in at.GetProperties(Own))
                if (property is { GetMethod: { IsPublic: true } get, SetMethod.IsPublic: true } && get.GetBaseDefinition() == get
                    && !property.PropertyType.IsByRef && get.GetParameters().Length == 0 && IsContent(property, property.PropertyType))
                    yield return new(property, property.PropertyType);
        }
    }

    static bool IsContent(MemberInfo info, Type type) =>
        !info.IsDefined(typeof(NotContentAttribute), false) && ContentType.Of(type).Is != ContentType.Form.None;

    // Reflection's first use of a property takes fifty times as long as that of its field, and loading a scene is all first uses.
    static FieldInfo? StoreOf(PropertyInfo property) =>
        property.SetMethod!.IsVirtual || !property.SetMethod.IsDefined(typeof(CompilerGeneratedAttribute), false) ? null
        : property.DeclaringType!.GetField($"<{property.Name}>k__BackingField", BindingFlags.NonPublic | BindingFlags.Instance);

    static bool TakesNull(MemberInfo info)
    {
        var context = new NullabilityInfoContext();
        NullabilityInfo declared = info is FieldInfo field ? context.Create(field) : context.Create((PropertyInfo)info);
        return declared.WriteState != NullabilityState.NotNull;
    }

    static bool SameName(string a, string b) =>
        a.Length == b.Length && a.Length > 0
        && char.ToLowerInvariant(a[0]) == char.ToLowerInvariant(b[0]) && a.AsSpan(1).SequenceEqual(b.AsSpan(1));

    Func<object, T> CompileGetter<T>()
    {
        Require<T>();
        var method = new DynamicMethod(Name, typeof(T), [typeof(object)], Info.DeclaringType!.Module, skipVisibility: true);
        ILGenerator code = method.GetILGenerator();
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(OpCodes.Castclass, Info.DeclaringType!);
        EmitGet(code);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Func<object, T>>();
    }

    Action<object, T> CompileSetter<T>()
    {
        Require<T>();
        var method = new DynamicMethod(Name, null, [typeof(object), typeof(T)], Info.DeclaringType!.Module, skipVisibility: true);
        ILGenerator code = method.GetILGenerator();
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(OpCodes.Castclass, Info.DeclaringType!);
        code.Emit(OpCodes.Ldarg_1);
        EmitSet(code);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object, T>>();
    }

    void Require<T>()
    {
        if (typeof(T) != Type) throw new ArgumentException($"{Info.DeclaringType!.Name}.{Name} is a {Type.Name}, not a {typeof(T).Name}");
    }
}
