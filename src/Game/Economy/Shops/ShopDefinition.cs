/*
 * Declares a resource kind that adds nothing to its base class.
 */
namespace Figwick.Economy;

public sealed class ShopDefinition : Resource;
