using System.Reflection;
using System.Reflection.Emit;

namespace Velmora.Game.Tests;

/// <summary>Which classes of an assembly refer to which others, read from its compiled code.</summary>
static class References
{
    const BindingFlags own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    static readonly Dictionary<int, OpCode> codes = typeof(OpCodes).GetFields().Select(f => (OpCode)f.GetValue(null)!).ToDictionary(c => c.Value & 0xFFFF);

    public static IEnumerable<(Type From, Type To)> In(Assembly assembly) =>
    (
        from part in assembly.GetTypes()
        from other in Mentioned(part).SelectMany(Parts)
        where other.Assembly == assembly
        let pair = (From: Outermost(part), To: Outermost(other))
        where pair.From != pair.To
        select pair
    ).Distinct();

    static Type Outermost(Type type) => type.DeclaringType is { } outer ? Outermost(outer) : type;

    /// <summary>Without arrays, references and the like, and with what stands between pointed brackets.</summary>
    static IEnumerable<Type> Parts(Type type) =>
        type.HasElementType ? Parts(type.GetElementType()!) : type.IsGenericParameter ? [] : type.GetGenericArguments().SelectMany(Parts).Append(type);

    static IEnumerable<Type> Mentioned(Type type) =>
    [
        .. type.BaseType is { } older ? [older] : (Type[])[], .. type.GetInterfaces(), .. type.GetFields(own).Select(f => f.FieldType),
        .. type.GetMethods(own).Cast<MethodBase>().Concat(type.GetConstructors(own)).SelectMany(Mentioned),
    ];

    static IEnumerable<Type> Mentioned(MethodBase method) =>
    [
        .. Signature(method), .. method.GetMethodBody()?.LocalVariables.Select(l => l.LocalType) ?? [], .. Used(method).SelectMany(Signature),
    ];

    static IEnumerable<Type> Signature(MemberInfo member) => member switch
    {
        Type type => [type],
        FieldInfo field => [field.DeclaringType!, field.FieldType],
        MethodInfo method =>
            [method.DeclaringType!, method.ReturnType, .. method.GetGenericArguments(), .. method.GetParameters().Select(p => p.ParameterType)],
        MethodBase made => [made.DeclaringType!, .. made.GetParameters().Select(p => p.ParameterType)],
        _ => [],
    };

    /// <summary>The members that a method's instructions name.</summary>
    static IEnumerable<MemberInfo> Used(MethodBase method)
    {
        byte[] code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        Type[]? typeArguments = method.DeclaringType!.IsGenericType ? method.DeclaringType.GetGenericArguments() : null;
        Type[]? arguments = method.IsGenericMethod ? method.GetGenericArguments() : null;
        for (int at = 0; at < code.Length;)
        {
            var instruction = codes[code[at] == 0xFE ? 0xFE00 | code[at + 1] : code[at]];
            at += instruction.Size;
            if (instruction.OperandType is OperandType.InlineField or OperandType.InlineMethod or OperandType.InlineTok or OperandType.InlineType)
                yield return method.Module.ResolveMember(BitConverter.ToInt32(code, at), typeArguments, arguments)!;
            at += instruction.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
        }
    }
}
