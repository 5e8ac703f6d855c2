/*
 * Declares a resource type that adds no members to Resource.
 */
namespace Figwick.Economy;

public sealed class FlashSaleSettings : Resource;
