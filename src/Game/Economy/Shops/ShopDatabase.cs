/*
 * Declares a kind of resource that adds no members to Resource.
 */
namespace Figwick.Economy;

public sealed class ShopDatabase : Resource;
