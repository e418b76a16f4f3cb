/*
 * Searches the game assembly by reflection for types that hold assignable static fields but no
 * static method marked ProcessReset, and fails with their names.
 */
using System.Linq;
using System.Reflection;
using Quorvane.Core;

namespace Quorvane.Tests.Core;

[Collection("Host")]
public class StaticsTests
{
    const BindingFlags Own = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    [Fact]
    public void Classes_with_changing_statics_can_reset_them()
    {
        var forgetful =
            from type in typeof(GameMode).Assembly.GetTypes()
            where !type.Name.StartsWith('<') && !type.ContainsGenericParameters
            where type.GetFields(Own).Any(field => !field.IsInitOnly && !field.IsLiteral)
            where !type.GetMethods(Own).Any(method => method.IsDefined(typeof(ProcessResetAttribute)))
            select type.Name;
        Assert.Equal([], forgetful);
    }
}
